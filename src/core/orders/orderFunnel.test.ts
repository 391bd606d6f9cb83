/*
 * Runs funnelFrom on the imported funnel document with varying screens and cities. Each case
 * starts from NO_FUNNEL, so a screen that is no step keeps a null step number.
 */
import { orderFunnelConfig } from '@/core/config/documents/orderFunnelConfig'
import { funnelFrom, NO_FUNNEL } from '@/core/orders/orderFunnel'

const config = orderFunnelConfig

// "Book Now" is the label of the fallback that skips the funnel. The member screen gets step 1
// even in FBD, since a matching step is used without asking the city filter. On the last step
// there is no label, because neither the list nor NO_FUNNEL has a next step.
test.each([
  ['Home in a city with the funnel', { config, routeName: 'Home', cityCode: 'BLR' }, null, 'Proceed'],
  ['Home in one without', { config, routeName: 'Home', cityCode: 'FBD' }, null, 'Book Now'],
  ['a member screen', { config, routeName: 'AddFamilyMemberScreen', cityCode: 'FBD' }, 1, 'Proceed'],
  ['the last step', { config, routeName: 'SelectSlots', cityCode: 'BLR' }, 3, undefined],
  ['no city yet', { config, routeName: 'Home' }, null, 'Book Now'],
  ['no document', { routeName: 'Home', cityCode: 'BLR' }, null, 'Book Now'],
  ['no steps', { config: { ...config, funnelSteps: undefined }, cityCode: 'BLR' }, null, undefined],
  [
    'no list of cities',
    { config: { ...config, filters: { city: { enable: true } } }, cityCode: 'BLR' },
    null,
    'Book Now',
  ],
  ['no city filter', { config: { ...config, filters: {} }, cityCode: 'FBD' }, null, 'Proceed'],
])('%s', (_name, place, stepNumber, label) => {
  const funnel = funnelFrom(NO_FUNNEL, place)
  expect(funnel.currentStep.stepNumber).toBe(stepNumber)
  expect(funnel.nextStep?.currentCTA).toBe(label)
})
