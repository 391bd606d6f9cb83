import type { Switch } from '@/core/config/documents/switches'
import { OFF, ON } from '@/core/config/documents/switches'

export type FunnelStep = {
  /** The step's screen, opened by the button that leads into the step. */
  nextScreen: string
  /** That button's label. */
  currentCTA: string
  /** The step is recognised by `nextToCurrentScreen` instead of `nextScreen`. */
  routeCheck?: boolean
  nextToCurrentScreen?: string[]
}

export type OrderFunnelConfig = {
  isNewOrderFunnel: boolean
  funnelSteps: FunnelStep[]
  filters: { city: { enable: boolean; allow: string[] } }
  prescription: Switch
  doctorTrust: Switch
  specialInstructions: Switch
}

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
