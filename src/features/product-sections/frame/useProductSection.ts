/*
 * Ties a section's key and title to its cards, its events and the list page it opens. The cards
 * get these details through useCardItems, and the events through one shared sender. The VIEW ALL
 * path reports the press and then opens the list, while opening a list directly reports nothing.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { Tag } from '@/core/api/testsCheckupsTaggingApi'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams, ScreenProps } from '@/core/navigation/routes'
import { useCardItems } from '@/features/product-sections/card/useCardItems'

type ListParams = RouteParams['FilterPage']

/** The customer's actions in a product section, each with its event. */
export function useProductSection(section: SectionConfig, cityCode?: string) {
  const navigation = useNavigation<ScreenProps<'HomeContainer'>['navigation']>()
  const pageName = useRoute().name
  const cardItem = useCardItems()
  const aboutSection = { sectionName: section.key, sectionTitle: section.data?.title }

  // The parameters of the call come last, so they win over the section's details if both have a
  // name.
  const send = (event: EventName, parameters: EventParameters) =>
    sendToAllServices(event, { ...aboutSection, ...parameters })

  // The group comes from the section's own record, not from the tag.
  const aboutTag = (tag: Tag) => ({ tagId: tag.id, tagName: tag.name, tagGroupId: section.data?.tagGroup })

  /** `tag` is the chip under which the card stands. */
  const cardOf = (product: CatalogueProduct, index: number, tag?: Tag) =>
    cardItem(product, index, { ...aboutSection, ...(tag && aboutTag(tag)) })

  // The city and section key are set after the list's values and replace them if the list brings
  // its own.
  const openList = (list: ListParams) =>
    navigation.navigate(RouteNames.FILTER_PAGE, {
      ...list,
      cityCode,
      sectionKey: section.key,
      bottomTabHidden: true,
    })

  /** For the VIEW ALL slide. */
  function navigateToFilteredView(list: ListParams, tag?: Tag) {
    // Without a chip, the list's own id and title stand in for the tag, and there is no group.
    const about = tag ? aboutTag(tag) : { tagId: list.tagId, tagName: list.title, tagGroupId: null }
    send(EventNames.viewAllCardClicked, { pageName, ...about })
    openList(list)
  }

  // Only sends the event. Showing the chosen tag's products is left to the caller.
  const reportTagChosen = (tag: Tag) => send(EventNames.filterTagClicked, { pageName, ...aboutTag(tag) })

  return { cardOf, openList, navigateToFilteredView, reportTagChosen }
}

/** For the page that fetches and lists a tag's products. */
export const listOfTag = ({ id, name, description, banner_url }: Tag): ListParams => ({
  data: null,
  tagId: id,
  title: name,
  description,
  bannerUrl: banner_url,
})
