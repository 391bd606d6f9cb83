import type { HubDetails } from '@/core/location/cities'
import type { RouteName } from '@/core/navigation/routeNames'
import type { ConfirmedAddress, GivenPlace } from '@/features/address/map/mapAddress'
import type { EnteredAddress } from '@/features/address/save/addressForm'

export type AddressMapParams = {
  /** The screen that the customer came from, unless it is the booking. Saving leads back to this screen. */
  fromScreen?: RouteName
  /** The map starts on this place instead of the phone's. */
  address?: GivenPlace
  /** The map starts as if its locate button had been pressed. */
  currentLocation?: boolean
  /** Comes back from the form. */
  entered?: EnteredAddress
}

export type SaveAddressParams = {
  selectedAddress: ConfirmedAddress
  hubDetails?: HubDetails
  fromScreen?: RouteName
  entered?: EnteredAddress
}

declare module '@/core/navigation/routes' {
  interface Routes {
    AddressMap: AddressMapParams | undefined
    SaveAddressPage: SaveAddressParams
  }
}
