import type { CartNews, FunnelAlertChoice } from '@/features/cart/repricing/chooseFunnelAlert'
import { chooseFunnelAlert } from '@/features/cart/repricing/chooseFunnelAlert'

const lost = { areItemsRemoved: true }
const stopped = { ...lost, isSameCity: true }
const repriced = { isPriceChanged: true }
const FEW = 'Few tests/checkups are removed from cart as they are not available in Mumbai'
const ALL = 'All tests/checkups are removed from cart as they are not available in Mumbai'
const PRICES = 'Prices updated for few tests/checkups as per Mumbai'

const toast = (message: string) => ({ shownAs: 'toast', message }) as const
const sheet = (message: string) => ({ shownAs: 'sheet', message }) as const

test.each<[string, Partial<CartNews>, string, FunnelAlertChoice | undefined]>([
  ['lost items', lost, 'MemberDetails', toast(FEW)],
  ['a cart that lost everything', { ...lost, isCartEmpty: true }, 'SelectSlots', sheet(ALL)],
  ['lost items', lost, 'NewPaymentSummary', sheet(FEW)],
  ['lost items while no screen is known', lost, '', sheet(FEW)],
  ['lost items before new prices', { ...lost, ...repriced }, 'HomeContainer', toast(FEW)],
  ['items that the city has stopped offering', stopped, 'SaveAddressPage', undefined],
  ['items that the city has stopped offering', stopped, 'HomeContainer', toast(FEW)],
  ['items that the city has stopped offering', stopped, 'NewPaymentSummary', sheet(FEW)],
  ['new prices', repriced, 'NewPaymentSummary', toast(PRICES)],
  ['new prices, which can wait', repriced, 'SelectSlots', undefined],
])('%s (%j on "%s")', (_what, news, routeName, expected) => {
  const unchanged = { areItemsRemoved: false, isPriceChanged: false, isCartEmpty: false, cityName: 'Mumbai' }
  expect(chooseFunnelAlert({ ...unchanged, ...news, routeName })).toEqual(expected)
})
