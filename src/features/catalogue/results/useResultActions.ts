/*
 * Gives a result's buttons their two actions: putting the product in the cart or taking it out,
 * and opening its page. Both report the product together with its place in the search, which is
 * put together at the moment of the tap.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { EventNames } from '@/analytics/eventNames'
import { CartSource } from '@/analytics/eventParametersNames'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { sendToAllServices } from '@/analytics/sendEvent'
import { appsFlyerEventNames } from '@/analytics/services/appsFlyer'
import type { RecordId } from '@/core/api/customerRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import {
  productParameters,
  viewParameters,
  type ReportedProduct,
} from '@/features/catalogue/results/reportedProduct'
import type { ResultsTabProps } from '@/features/catalogue/results/resultsTab'
import { isTypedQuery, reportedNames } from '@/features/catalogue/searchSlice'

/** The actions of a result, for tests and checkups. Each is reported with the result's place in the search. */
export function useResultActions({ route, debouncedSearchTerm: searchQuery }: ResultsTabProps) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const searchVersion = useRemoteConfig().remoteConfig.SEARCH_PAGE_CONFIG?.searchVersion
  const memberId = route.params?.memberId

  function placeOf(index: number) {
    // Read from the store at the tap instead of subscribed to, so that new results don't redraw
    // the caller and the report names the lists as they are then.
    const { searchTestsResults: tests, searchCheckupsResults: packages } = currentState().search
    return {
      from: CartSource.search,
      searchResults: isTypedQuery(searchQuery) ? reportedNames({ tests, packages }) : null,
      searchResultIndex: index,
      searchQuery,
      isDravikEnabled: searchVersion,
    }
  }

  function addOrRemove(item: CartItem, product: ReportedProduct, index: number) {
    // Put together before the dispatch, so that the event describes the search at the tap even if
    // the change is confirmed later.
    const eventParameters = { ...productParameters(product), ...placeOf(index) }
    const onChanged = (wasAdded: boolean) =>
      sendToAllServices(
        wasAdded ? EventNames.productAddToCart : EventNames.productRemoveFromCart,
        eventParameters,
      )
    dispatch(toggleCartItem({ item, memberId, onChanged }))
  }

  // The page's id is passed separately because it can differ from the reported one: the tests open
  // a checkup with 22 and report it as 2.
  function openProductPage(productId: RecordId | undefined, product: ReportedProduct, index: number) {
    MixpanelInstanceEvent(appsFlyerEventNames.productPageView, {
      ...viewParameters(product),
      ...placeOf(index),
    })
    const params = { productId, type: product.type, bottomTabHidden: true, memberId }
    // An earlier product page deeper in the stack isn't returned to. The new one goes on top, so
    // that going back leads to this search.
    navigation.navigate(RouteNames.PRODUCT_DETAIL, params, { pop: false })
  }

  return { addOrRemove, openProductPage }
}
