import { useNavigation, useRoute } from '@react-navigation/native'
import { EventBroadcaster, type EventParameters } from '@/analytics/EventBroadcaster'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch } from '@/core/store/state'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { toCartItem } from '@/features/catalogue/cartRecords'
import type { CatalogueProduct } from '@/features/catalogue/catalogueProduct'
import type { FilterPageParams } from '@/features/catalogue/filtered-list/filterPageParams'
import type { Tag } from '@/features/catalogue/testsCheckupsTaggingApi'
import { cardItemOf } from '@/features/product-sections/card/ProductCard'

/** What the customer can do in a product section, each with its event. */
export function useProductSection(section: SectionConfig, cityCode?: string) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<ScreenProps<'HomeContainer'>['navigation']>()
  const pageName = useRoute().name
  const searchVersion = useRemoteConfig().remoteConfig.SEARCH_PAGE_CONFIG?.searchVersion

  const send = (eventNameObject: EventName, parameters: EventParameters) =>
    EventBroadcaster({
      eventNameObject,
      eventParameters: { sectionName: section.key, sectionTitle: section.data?.title, ...parameters },
      whiteList: ALL_SERVICES,
    })

  const aboutTag = (tag: Tag) => ({ tagId: tag.id, tagName: tag.name, tagGroupId: section.data?.tagGroup })

  /** `tag` is the chip under which the card stands. */
  function cardOf(product: CatalogueProduct, index: number, tag?: Tag) {
    const { price, title, id, type } = product
    const about = {
      productPrice: price,
      productName: title,
      productId: id,
      productType: type,
      index,
      from: pageName,
      ...(tag && aboutTag(tag)),
    }
    const sendProductCartEvent = (wasAdded: boolean) =>
      send(wasAdded ? EventNames.productAddToCart : EventNames.productRemoveFromCart, {
        ...about,
        isDravikEnabled: searchVersion,
      })
    return cardItemOf(product, {
      onTogglePress: () =>
        dispatch(toggleCartItem({ item: toCartItem(product), onChanged: sendProductCartEvent })),
      onViewDetailsPress() {
        send(EventNames.productPageView, about)
        const productId = type === 'checkup' ? product.velzinPackageId : product.velzinTestId
        navigation.navigate(RouteNames.PRODUCT_DETAIL, { productId, type, bottomTabHidden: true })
      },
    })
  }

  const openList = (list: FilterPageParams) =>
    navigation.navigate(RouteNames.FILTER_PAGE, {
      ...list,
      cityCode,
      sectionKey: section.key,
      bottomTabHidden: true,
    })

  /** For the VIEW ALL slide. */
  function navigateToFilteredView(list: FilterPageParams, tag?: Tag) {
    const about = tag ? aboutTag(tag) : { tagId: list.tagId, tagName: list.title, tagGroupId: null }
    send(EventNames.viewAllCardClicked, { pageName, ...about })
    openList(list)
  }

  const reportTagChosen = (tag: Tag) => send(EventNames.filterTagClicked, { pageName, ...aboutTag(tag) })

  return { cardOf, openList, navigateToFilteredView, reportTagChosen }
}

/** The list then asks for the tag's products itself. */
export const listOfTag = ({ id, name, description, banner_url }: Tag): FilterPageParams => ({
  data: null,
  tagId: id,
  title: name,
  description,
  bannerUrl: banner_url,
})
