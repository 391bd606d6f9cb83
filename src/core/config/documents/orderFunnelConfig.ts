import { asSwitch, OFF, ON } from '@/core/config/documents/switches'
import { asBoolean, asList, asRecord, asText, type Read } from '@/core/readers'

const asFunnelStep = asRecord({
  /** The step's screen, opened by the button that leads into the step. */
  nextScreen: asText,
  /** That button's label. */
  currentCTA: asText,
  /** The step is recognised by `nextToCurrentScreen` instead of `nextScreen`. */
  routeCheck: asBoolean,
  nextToCurrentScreen: asList(asText),
})

export const asOrderFunnelConfig = asRecord({
  isNewOrderFunnel: asBoolean,
  funnelSteps: asList(asFunnelStep),
  filters: asRecord({ city: asRecord({ enable: asBoolean, allow: asList(asText) }) }),
  prescription: asSwitch,
  doctorTrust: asSwitch,
  specialInstructions: asSwitch,
})

export type FunnelStep = Read<typeof asFunnelStep>
export type OrderFunnelConfig = Read<typeof asOrderFunnelConfig>

export const orderFunnelConfig: OrderFunnelConfig = {
  isNewOrderFunnel: true,
  funnelSteps: [
    {
      nextScreen: 'MemberDetails',
      currentCTA: 'Proceed',
      routeCheck: true,
      nextToCurrentScreen: ['AddFamilyMemberScreen', 'MemberDetails'],
    },
    {
      nextScreen: 'AddressMapOld',
      currentCTA: 'Proceed',
      routeCheck: true,
      nextToCurrentScreen: ['SaveAddressPageOld', 'AddressSearchPage', 'AddressMapOld'],
    },
    { nextScreen: 'SelectSlots', currentCTA: 'Save Address & Proceed' },
  ],
  filters: { city: { enable: true, allow: ['BLR', 'DEL', 'NOA', 'NDM', 'GRL', 'HYD', 'MUM', 'MVS'] } },
  prescription: OFF,
  doctorTrust: ON,
  specialInstructions: OFF,
}
