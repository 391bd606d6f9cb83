/*
 * Runs real actions through the slice's reducer and checks which route waits afterwards. The first
 * tables cover links that resolve and links that fall back to home. The later tests cover the
 * order of actions: what a newer link, a notification or a new source replaces, and what it leaves
 * alone. The last one uses a real store, because persistence works on the store and not on the
 * reducer alone.
 */
import { configureStore } from '@reduxjs/toolkit'
import {
  deeplinkingReducer,
  handleDeeplinkData,
  handleSourceData,
  resetDeeplink,
  setAppsFlyerId,
} from '@/analytics/deeplinks/deeplinkingSlice'
import { persistChanges, restoreSlices } from '@/core/store/persistSlice'

/**
 * The reducer doesn't know the action `start`, so with an undefined state it returns its initial
 * state. The given actions are then applied from left to right.
 */
const after = (...actions: Parameters<typeof deeplinkingReducer>[1][]) =>
  actions.reduce(deeplinkingReducer, deeplinkingReducer(undefined, { type: 'start' }))

/**
 * These are texts, not booleans. 'false' is not empty, so it counts as a given value and appears
 * in the link.
 */
const webPage = { openOutSideApp: 'false', showTopBar: 'false' }

// The order of the values in a link comes from the route's `needs`, not from the payload.
// `order-details` is given the token first and still yields `5/t`, while `tracking-page` yields
// `t/5` for the same screen.
test.each([
  ['product-page', { type: 'test', productId: '123' }, 'ProductPage', 'product-page/test/123'],
  ['order-details', { token: 't', id: '5' }, 'TrackingPageWebView', 'order-details/5/t'],
  ['search', { activeTab: 'test' }, 'Search', 'search/test'],
  ['member-details', {}, 'MemberDetails', 'member-details'],
  ['checkup-category-page', { bottomTabHidden: 'true' }, 'Checkups', 'checkup-category-page/true'],
  ['test-category-page', { bottomTabHidden: 'true' }, 'Tests', 'test-category-page/true'],
  ['profile-page', {}, 'Profile', 'profile-page'],
  ['records-page', {}, 'HealthRecords', 'records-page'],
  ['order-summary-page', {}, 'NewPaymentSummary', 'order-summary-page'],
  ['webview-page', { link: 'https://a.in', ...webPage }, 'OpenLink', 'webview-page/https://a.in/false/false'],
  ['kez-report', { order: '5', city: 'BLR' }, 'KezReportWebView', 'kez-report/5/BLR'],
  ['tracking-page', { id: '5', token: 't' }, 'TrackingPageWebView', 'tracking-page/t/5'],
  [
    'external-report',
    { report_id: '1', customer_id: '2' },
    'HealthProfileLoadingScreen',
    'external-report/1/2',
  ],
])('a link to %s waits for its screen', (ROUTE, values, screen, link) => {
  // `campaign` is needed by no route. It stays out of the link's path but is kept in `params`,
  // which is the whole payload.
  const payload = { ROUTE, ACTION: 'navigate', campaign: 'spring', ...values }
  expect(after(handleDeeplinkData(payload)).activeDeeplink).toEqual({
    route: ROUTE,
    link: `ruvezidovazur://${link}`,
    screen,
    params: payload,
    loginRequired: true,
    action: 'navigate',
  })
})

// Each row fails one condition of `resolveDeeplink`. An empty `productId` counts as missing, and
// the last two rows have every value but an address that isn't a web page.
test.each([
  ['without a route', { campaign: 'spring' }],
  ['to an unknown route', { ROUTE: 'cellar', ACTION: 'navigate' }],
  ['with another action', { ROUTE: 'profile-page', ACTION: 'url' }],
  ['that lacks a value', { ROUTE: 'product-page', ACTION: 'navigate', type: 'test', productId: '' }],
  ['to a script', { ROUTE: 'webview-page', ACTION: 'navigate', link: 'javascript:alert(1)', ...webPage }],
  ['to a file', { ROUTE: 'webview-page', ACTION: 'navigate', link: 'file:///data/a.html', ...webPage }],
])('a link %s leads home', (_case, payload) => {
  const { activeDeeplink } = after(handleDeeplinkData(payload))
  // A link that can't be used still leaves a route to follow, not null.
  expect(activeDeeplink).toMatchObject({ screen: 'Home', link: 'ruvezidovazur://home', params: {} })
})

test('only the last link waits, and one marked as a notification is kept without being followed', () => {
  const first = handleDeeplinkData({ ROUTE: 'profile-page', ACTION: 'navigate' })
  const second = handleDeeplinkData({ ROUTE: 'records-page', ACTION: 'navigate' })
  const notification = { ROUTE: 'search', ACTION: 'navigate', activeTab: 'test', sourceLocal: 'NOTIFICATION' }
  // The notification comes last, so it would show if it replaced the waiting link. It replaces
  // only `deeplinkData`.
  const state = after(first, second, handleDeeplinkData(notification))
  expect(state.activeDeeplink?.screen).toBe('HealthRecords')
  expect(state.deeplinkData).toEqual(notification)
  expect(deeplinkingReducer(state, resetDeeplink()).activeDeeplink).toBeNull()
})

test('the source is replaced whole by a record, and by nothing else', () => {
  const known = [handleSourceData({ campaign: 'spring' }), setAppsFlyerId('old')]
  // The text is ignored and the record then replaces everything before it, so both the campaign
  // and the id 'old' are gone.
  const { sourceData } = after(...known, handleSourceData('text'), handleSourceData({ media_source: 'x' }))
  expect(sourceData).toEqual({ media_source: 'x' })
  // In this order the id is added to the record and both remain.
  expect(after(handleSourceData({ media_source: 'x' }), setAppsFlyerId('abc')).sourceData).toEqual({
    media_source: 'x',
    appsFlyerUID: 'abc',
  })
})

test('a restart keeps the source and forgets the link', () => {
  const reducer = { deeplinking: deeplinkingReducer }
  const store = configureStore({ reducer })
  // Set up before the dispatches, whose changes it has to store.
  persistChanges(store, reducer)
  store.dispatch(handleSourceData({ media_source: 'x' }))
  store.dispatch(handleDeeplinkData({ ROUTE: 'profile-page', ACTION: 'navigate' }))
  // The state is restored from the reducers' stored fields, not taken from `store`, where the link
  // to the profile still waits. Fields that aren't stored come back with their initial values.
  expect(restoreSlices(reducer).deeplinking).toEqual({
    sourceData: { media_source: 'x' },
    activeDeeplink: null,
    deeplinkData: {},
  })
})
