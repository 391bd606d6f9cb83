/*
 * Builds the lists of screens that a random walk can jump to, one list for each part of the app.
 * `placesOf` runs the part's function anew on each call, so the params carry the members and the
 * order that the caller passes at that moment. The keys of the table also define the type `Part`
 * and the list `PARTS`, so a new key is at once a new part for the walks.
 */
import type { Company } from '../services/company'
import type { Customer } from '../services/data/customer'
import type { Order } from '../services/orders/order'
import type { RouteName } from '../src/core/navigation/routeNames'

type Place = { name: RouteName; params?: object }
type Given = { company: Company; customer: Customer; order?: Order }

/** The screens that banners, links and notices may open at any time, for each part of the app. */
const PLACES = {
  shop: ({ company }) => [
    { name: 'Search', params: { activeTab: 'test' } },
    { name: 'Tests' },
    { name: 'Checkups' },
    { name: 'CheckupComparison', params: {} },
    { name: 'ProductPage', params: { type: 'checkup', productId: 1003 } },
    { name: 'ProductPage', params: { type: 'test', productId: 41 } },
    {
      name: 'FilterPage',
      params: { tagId: 101, title: 'Full Body Checkups', description: '', bannerUrl: '' },
    },
    { name: 'WebView', params: { link: `${company.settings.WEB}/terms` } },
  ],
  funnel: () => [
    // The cart is empty after an order. On these pages the customer can fill it again.
    { name: 'ProductPage', params: { type: 'test', productId: 41 } },
    { name: 'ProductPage', params: { type: 'checkup', productId: 1003 } },
    { name: 'MemberDetails' },
    { name: 'SelectSlots' },
    { name: 'HomeContainer', params: { screen: 'Home' } },
    { name: 'NewPaymentSummary' },
    { name: 'AddressMap' },
  ],
  orders: ({ order }) => {
    // Without an order, `params` is undefined and the list holds `ActiveOrders` alone. With one,
    // three more places follow. `as const` keeps their names literal, as `RouteName` requires.
    const params = order && { id: order.id, token: order.uuid }
    return [
      { name: 'ActiveOrders' },
      ...(params
        ? ([
            { name: 'OrderTracker', params },
            { name: 'OrderDetails', params },
            { name: 'TrackingPageWebView', params },
          ] as const)
        : []),
    ]
  },
  account: ({ customer }) => [
    { name: 'Profile' },
    { name: 'Addresses' },
    { name: 'FamilyDoctors' },
    { name: 'InvoiceScreen' },
    { name: 'GeneralProfileView' },
    { name: 'GeneralProfileEdit' },
    { name: 'FamilyMemberEdit', params: { relative: JSON.stringify(customer.members.at(-1)) } },
    { name: 'HealthProfileEdit' },
    { name: 'DeleteAccount' },
  ],
  records: ({ customer }) => [
    { name: 'HealthRecords', params: { tab: 'reports' } },
    { name: 'HealthProfileRecordView' },
    { name: 'HealthProfileMenuScreen' },
    ...customer.members.map(({ id, name, relationship }) => ({
      name: 'HealthProfilePage' as const,
      params: { customer: { id, name, relationship } },
    })),
  ],
  // Gives one fixed place and four for each of the first two members: nine with two members or
  // more, five with one.
  uploads: ({ customer }) => [
    { name: 'RecordAdd', params: { type: 'prescription' } },
    ...customer.members.slice(0, 2).flatMap(({ id, name, relationship }) => {
      const params = { customer: { id, name, relationship } }
      return [
        { name: 'HealthProfilePage', params },
        { name: 'HealthProfileSelfNoteScreen', params },
        { name: 'HealthProfileSelfTestScreen', params },
        { name: 'HealthProfileCameraScreen', params },
      ] as const
    }),
  ],
} satisfies Record<string, (given: Given) => readonly Place[]>

export type Part = keyof typeof PLACES
/**
 * The order of the keys matters: a walk takes its part by `seed % PARTS.length`. With these six,
 * seed 1 means `funnel` and seed 6 `shop`, and a new key shifts this.
 */
export const PARTS = Object.keys(PLACES) as Part[]

export const placesOf = (part: Part, given: Given): readonly Place[] => PLACES[part](given)
