import type { HubDetails } from '@/core/location/cities'
import type { RouteName } from '@/core/navigation/routeNames'
import type { ConfirmedAddress, GivenPlace } from '@/features/address/map/mapAddress'

export type AddressMapParams = {
  /** The screen that the customer came from, unless it is the booking. Saving leads back to this screen. */
  fromScreen?: RouteName
  /** The map starts on this place instead of the phone's. */
  address?: GivenPlace
  /** The map starts as if its locate button had been pressed. */
  currentLocation?: boolean
}

export type SaveAddressParams = {
  selectedAddress: ConfirmedAddress
  hubDetails?: HubDetails
  fromScreen?: RouteName
}

declare module '@/core/navigation/routes' {
  interface Routes {
    AddressMap: AddressMapParams | undefined
    SaveAddressPage: SaveAddressParams
  }
}
