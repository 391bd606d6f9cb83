/*
 * Sends named events to product analytics together with facts about the customer, and holds tables
 * of names for such events. A call to `MixpanelInstanceEvent` gathers its facts at two moments.
 * The customer's facts and the request for the recording's id and address belong to the moment of
 * the call. The active order and the duplicates are read from the store later, once the recording
 * has answered, just before the event goes out. The sending itself happens in a callback given to
 * `tellInTurn`, so the caller gets nothing back and can't wait for the event.
 */
import {
  activeOrderData,
  clarityData,
  customerProperties,
  hasDuplicates,
} from '@/analytics/mixpanelProperties'
import type { EventProperties } from '@/analytics/services/sendQueue'
import { NO_PROPERTIES, quietly } from '@/analytics/services/sendQueue'
import { tellInTurn } from '@/analytics/services/trackingService'
import { NEW_USER, OLD_USER } from '@/analytics/userProperties'
import { currentState } from '@/core/store/storeAccess'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'

/** Events that only product analytics gets, and the values that go with them. */
export const MIXPANEL_EVENTS_CONSTANTS = {
  HOMEPAGE: {
    SEARCH_BAR: 'Home page - Search clicked',
    SEARCH_LAB_TESTS: 'Home page - Search Lab tests clicked',
    SEARCH_HEALTH_CHECKUPS: 'Home page - Search health checkups clicked',
    CAROUSEL_BANNER_1: 'Home page - Carousel banner 1 clicked',
    CAROUSEL_BANNER_2: 'Home page - Carousel banner 2 clicked',
    CAROUSEL_BANNER_3: 'Home page - Carousel banner 3 clicked',
    CITY_SELECTED: 'Home page - City Selected',
    SUPPORT: 'Home page - Support',
    ORDER_A_TEST: 'Home page - Order a test CTA',
    ORDER_A_TEST_FTB: 'Home page - FTB Order a test CTA',
    NEW_USER,
    OLD_USER,
    ACTIVE_ORDER_BANNER: 'Home page - active order banner',
    VIEW_REPORTS: 'Home page - View Reports',
    // Builds the same text as the fixed banner entries: 2 gives 'Home page - Carousel banner 2
    // clicked', which equals `CAROUSEL_BANNER_2`. A change to the wording has to be made in both
    // places, or one banner will count as two events. This entry is a function, so code that walks
    // over the values here can't take each of them for a string.
    DYNAMIC_BANNER_CLICKED: (banner: number) => `Home page - Carousel banner ${banner} clicked`,
  },
  ORDER_STATUS: {
    ORDER_PLACED: 'Order Placed',
    QUEUED: 'Queued',
    COLLECTION_SCHEDULED: 'Collection Scheduled',
    TERVO_ON_THE_WAY: 'Tervo on the way',
    PROCESSING_ORDER: 'Processing order',
    REPORTS_READY: 'Reports Ready!',
    PAYMENT_INITIATED: 'Payment Initiated',
    SAMPLE_DELIVERED: 'Sample Delivered',
    PARTIAL_REPORTS_READY: 'Partial Reports Ready',
  },
  LOGIN: {
    PERMISSIONS_ASKED: 'Permissions Modal Shown',
    PERMISSIONS_AGREED: 'Permissions Agreed',
  },
  NAVIGATION: {
    HOME: 'Home Icon Clicked',
    CHECKUPS: 'Checkups Icon Clicked',
    TESTS: 'Tests Icon Clicked',
    RECORDS: 'Records Icon Clicked',
    PROFILE: 'Profile Icon Clicked',
    PHC: 'Phc Icon Clicked',
  },
  COUPON: {
    OLD_USER: 'old_user',
    NEW_USER: 'new_user',
  },
} as const

/**
 * The values are what product analytics receives, and they can't be worked out from the keys.
 * `ASSISTED_PURCHASE_IMPRESSION_HOMEPAGE` ends in 'hp', `ASSISTED_PURCHASE_IMPRESSION_SEARCH` ends
 * in 'sr', and some names carry a word that their key lacks. A key can be renamed freely along
 * with its uses, but a changed value starts a new event in the reports.
 */
export const ASSISTED_PURCHASE_MIXPANEL_EVENT_NAMES = {
  ASSISTED_PURCHASE_IMPRESSION_HOMEPAGE: 'assisted_purchase_impression_hp',
  CALLBACK_REQUEST_AP_CLICKED: 'callback_request_ap_clicked',
  WHATSAPP_CHAT_AP_CLICKED: 'whatsapp_chat_ap_clicked',
  PRESCRIPTION_UPLOAD_AP_CLICKED: 'prescription_upload_ap_clicked',
  PRESCRIPTION_UPLOAD_OPTIONS_AP_VIEW: 'prescription_upload_options_ap_view',
  CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_OPTIONS_VIEW:
    'callback_request_ap_prescription_upload_options_view',
  PRESCRIPTION_UPLOAD_AP_TAKE_PHOTO_CLICKED: 'prescription_upload_ap_take_photo_clicked',
  PRESCRIPTION_UPLOAD_AP_UPLOAD_IMAGE_CLICKED: 'prescription_upload_ap_upload_image_clicked',
  PRESCRIPTION_UPLOAD_AP_UPLOAD_PDF_CLICKED: 'prescription_upload_ap_upload_pdf_clicked',
  PRESCRIPTION_UPLOAD_AP_PRESCRIPTION_UPLOADED: 'prescription_upload_ap_prescription_uploaded',
  PRESCRIPTION_UPLOAD_AP_CONNECTION_CHANNELS_VIEWED: 'prescription_upload_ap_connection_channels_viewed',
  PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_CLICKED: 'prescription_upload_ap_callback_request_clicked',
  PRESCRIPTION_UPLOAD_AP_WHATSAPP_CHAT_CLICKED: 'prescription_upload_ap_whatsapp_chat_clicked',
  PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_FORM_VIEWED: 'prescription_upload_ap_callback_request_form_viewed',
  PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_FORM_ATTACHMENT_CANCELLED:
    'prescription_upload_ap_callback_request_form_attachment_cancelled',
  PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_PLACE_REQUEST_CLICKED:
    'prescription_upload_ap_callback_request_place_request_clicked',
  PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_REQUEST_CONFIRMATION_VIEWED:
    'prescription_upload_ap_callback_request_request_confirmation_viewed',
  PRESCRIPTION_UPLOAD_AP_REQUEST_PLACED: 'prescription_upload_ap_request_placed',
  CALLBACK_REQUEST_AP_FORM_VIEWED: 'callback_request_ap_form_viewed',
  CALLBACK_REQUEST_AP_ATTACH_PRESCRIPTION_CLICKED: 'callback_request_ap_attach_prescription clicked',
  CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_TAKE_PHOTO_CLICKED:
    'callback_request_ap_prescription_upload_take_photo_clicked',
  CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_IMAGE_CLICKED:
    'callback_request_ap_prescription_upload_upload_image_clicked',
  CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_PDF_CLICKED:
    'callback_request_ap_prescription_upload_upload_pdf_clicked',
  CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOADED: 'callback_request_ap_prescription_uploaded',
  CALLBACK_REQUEST_AP_FORM_ATTACHMENT_CANCELLED: 'callback_request_ap_form_attachment_cancelled',
  CALLBACK_REQUEST_AP_PLACE_REQUEST_CLICKED: 'callback_request_ap_place_request_clicked',
  CALLBACK_REQUEST_AP_REQUEST_CONFIRMATION_VIEWED: 'callback_request_ap_request_confirmation_viewed',
  CALLBACK_REQUEST_AP_REQUEST_PLACED: 'callback_request_ap_request_placed',
  ASSISTED_PURCHASE_IMPRESSION_SEARCH: 'assisted_purchase_impression_sr',
  ASSISTED_PURCHASE_IMPRESSION_NEED_HELP: 'assisted_purchase_impression_need_help',
} as const

/** Sends an event to product analytics alone, with facts about the customer. */
export function MixpanelInstanceEvent(name: string, properties: EventProperties = NO_PROPERTIES): void {
  void quietly(() => {
    // Read before the callback is handed over, so the event keeps the city and user type of the
    // moment it was reported, even if the store changes before it is sent.
    const customer = customerProperties(currentState())
    // Starts the lookup without waiting, so it is already under way when the callback needs it.
    const recording = clarityData()
    tellInTurn(async () => {
      // Each half of `clarityData` is a settled result: `status` with a `value`, or `status` with
      // a `reason`. A lookup that rejects therefore travels with the event as data and doesn't
      // stop it.
      const common = { ...customer, clarityData: await recording }
      // The state is fetched again because the wait above may have let the store change. Reusing
      // the earlier one would report old orders and an old cart.
      const state = currentState()
      const latest = { activeOrderData: activeOrderData(state), duplicates_found: hasDuplicates(state) }
      // Later spreads win, so a caller can't replace the common facts: a `userType` in
      // `properties` gives way to the customer's own. Page visits do the opposite and let the
      // caller's values win.
      productAnalytics.track(name, { ...properties, ...common, ...latest })
    })
  })
}
