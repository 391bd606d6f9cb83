/*
 * Translates the app's names for event parameters into the names that each service expects. A row
 * with a plain text means the same name at all services; `everywhere` gives a common name and the
 * services that differ from it. `mapTable` then joins each row with its key, and `namedFor` in the
 * broadcaster looks up `values` by service. So `searchQuery` becomes `ct_search_string` for
 * `cleverTap`, `query` for `mixpanel` and `af_search_string` for the others. Names in
 * `PlainParameter` exist only as types: they have no row, and the broadcaster sends them
 * unchanged.
 */
import type { NamesByService } from '@/analytics/serviceNames'
import { everywhere, mapTable, namesByService } from '@/analytics/serviceNames'

/** Parameters that have a name of their own at some services. Add a new parameter to `PlainParameter`, below. */
const PARAMETERS = namesByService({
  city: everywhere('af_city', { cleverTap: 'ct_city' }),
  request_id: everywhere('order_id', { cleverTap: 'oms_request_id', mixpanel: 'oms_request_id' }),
  userOnBoardingMethod: everywhere('af_registration_method', { cleverTap: 'ct_registration_method' }),
  searchType: everywhere('af_search_type', { cleverTap: 'ct_search_type' }),
  searchQuery: everywhere('af_search_string', { cleverTap: 'ct_search_string', mixpanel: 'query' }),
  searchResult: 'af_content_list',
  searchTestsCount: 'test_result_count',
  searchCheckupCount: 'checkup_result_count',
  productPrice: everywhere('af_price', { cleverTap: 'ct_price' }),
  productName: everywhere('af_content', { cleverTap: 'ct_content' }),
  productId: everywhere('af_content_id', { cleverTap: 'ct_content_id' }),
  productType: everywhere('af_content_type', { cleverTap: 'ct_content_type' }),
  estimatedRevenue: everywhere('af_revenue', { cleverTap: 'ct_revenue' }),
  timeStamp: 'time_stamp',
  timer: 'timer',
  userType: 'userType',
  currency: everywhere('af_currency', { cleverTap: 'ct_currency', firebase: 'currency' }),
  mobile: 'mobile',
  testsAdded: 'tests_added',
  checkupsAdded: 'checkups_added',
  isPrescriptionAdded: 'prescription_added',
  memberName: 'member_name',
  memberAge: 'member_age',
  memberGender: 'member_gender',
  memberNumber: 'member_number',
  notedAdded: 'tests_notes',
  memberCount: 'no_of_members_added',
  doctorName: 'doctor',
  selectedAddress: 'selected_address',
  userAddress: 'user_address',
  query: 'query',
  quantity: 'quantity',
  unserviceableAddress: 'unserviceable_address',
  fastingRequired: 'fasting_required',
  dayWidgetNumber: 'day_widget_number',
  date: 'date',
  slotDetails: 'slot_details',
  couponCode: 'coupon_code',
  from: 'from',
  isNewOrderFunnel: 'is_new_order_funnel',
  appVersion: 'app_version',
  omsRequestStatus: 'oms_request_status',
  slotSelected: 'slot_selected',
  price: 'price',
  otherSourceMeta: 'other_source_meta',
  parentCityCode: 'parent_city_code',
  cityCode: 'city_code',
  sectionName: 'section_name',
  sectionTitle: 'section_title',
  tagId: 'tag_id',
  tagGroupId: 'tag_group_id',
  pageName: 'page_name',
  tagName: 'tag_name',
  isInfoCard: 'is_info_card',
  assetUrl: 'asset_url',
  widgetTitle: 'widget_title',
  index: 'index',
  selectedMembers: 'selected_members',
  couponApplied: 'coupon_name',
  isAutomaticSlotSelection: 'is_automatic_slot_selection',
  isNoSlotsAvailableForAllDays: 'is_no_slots_available_for_all_days',
  noOfCollections: 'no_of_collections',
  isMultipleCollectionEnabled: 'is_multiple_collection_enabled',
  isOverRideToManualCollection: 'is_override_to_manual_collection',
  isMultipleCollections: 'is_multiple_collection',
  hubName: 'Hub Name',
  hubId: 'Hub ID',
})

/**
 * Taken from the table, so a new row is at once allowed in `EventParameters`, and callers that
 * still use a removed or renamed row no longer compile. This works only while `PARAMETERS` keeps
 * its exact keys. If its type were widened to any text, a misspelt parameter would compile and be
 * sent under its wrong name.
 */
type EventParameterKey = keyof typeof PARAMETERS
/**
 * `key` is the app's name and `values` holds the name at each service. The names in `values` need
 * not be unique: `couponCode` is sent as `coupon_code`, which is also a plain parameter, and
 * `searchQuery` meets `query` at `mixpanel`. If one event carries both, `namedFor` keeps only the
 * later value for that service. Renaming a value changes what the service receives, while renaming
 * a key affects only the app's own code.
 */
export type EventParameterName = { key: EventParameterKey; values: NamesByService }

/** The names of an event's parameters at each service. */
export const EventParametersNames = mapTable(PARAMETERS, (values, key): EventParameterName => ({
  key,
  values,
}))

/** Parameters that have the same name at every service. The list shows when one is misspelt. */
type PlainParameter =
  | 'Af_content_type'
  | 'Auto Selected'
  | 'Collection Number'
  | 'First slot available'
  | 'Section name'
  | 'Slot'
  | 'User on slot screen'
  | 'activeOrderData'
  | 'af_content_id'
  | 'af_content_type'
  | 'category'
  | 'coordinates'
  | 'coupon_code'
  | 'coupon_name'
  | 'cta'
  | 'day_number_selected'
  | 'description'
  | 'direction'
  | 'doctorDetails'
  | 'doctorNumber'
  | 'doctorsList'
  | 'hubDetails'
  | 'investigationId'
  | 'investigationName'
  | 'investigationValue'
  | 'investigationValues'
  | 'isDravikEnabled'
  | 'isFirstEventSent'
  | 'isInternalReport'
  | 'isVisualizing'
  | 'locationData'
  | 'memberData'
  | 'memberId'
  | 'memberIndex'
  | 'memberRelationship'
  | 'message'
  | 'name'
  | 'newValue'
  | 'oldValue'
  | 'operation'
  | 'option1'
  | 'option2'
  | 'orderId'
  | 'reason'
  | 'recordId'
  | 'recordType'
  | 'relationShip'
  | 'requestId'
  | 'results'
  | 'searchResultIndex'
  | 'searchResults'
  | 'section'
  | 'selectedDoctor'
  | 'slot_details'
  | 'status'
  | 'time'
  | 'title'
  | 'type'
  | 'value'
  | 'voucher'

/** The parameters of an event, by the app's own names. */
export type EventParameters = { readonly [Name in EventParameterKey | PlainParameter]?: unknown }

/** The place where an item was put into the cart or taken out of it: the parameter `from` of the cart events. */
export const CartSource = {
  search: 'search',
  cart: 'cart',
  productPage: 'product_page',
  orderForm: 'order_form',
  memberDetails: 'member_details',
} as const
