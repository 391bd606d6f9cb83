/*
 * Shows the checkups that the catalogue search left in the store, one card each. A press on a card
 * turns the record into a cart product or an analytics record and passes it to the shared result
 * actions. If remote config allows it, cards with a known plan also offer a comparison, whose
 * modal is driven by the plan picker's state. Loading, failure and the empty list are left to
 * `SearchSectionList`.
 */
import { usePageVisit } from '@/analytics/usePageVisit'
import type { SearchCheckupResult } from '@/core/api/catalogueRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { useAppSelector } from '@/core/store/state'
import { productCheckupSerializer } from '@/features/cart/cartRecords'
import { CantFindTests } from '@/features/catalogue/results/CantFindTests'
import { SearchCheckupItem } from '@/features/catalogue/results/cards/SearchCheckupItem'
import { reportedCheckup } from '@/features/catalogue/results/reportedProduct'
import {
  useAreResultsLoading,
  useJumpWhenEmpty,
  type ResultsTabProps,
} from '@/features/catalogue/results/resultsTab'
import { SearchSectionList } from '@/features/catalogue/results/SearchSectionList'
import { useResultActions } from '@/features/catalogue/results/useResultActions'
import { useSearchPageConfig } from '@/features/catalogue/results/useSearchPageConfig'
import { CheckupComparisonModal } from '@/features/product-sections/comparison/CheckupComparisonModal'
import { findPlan } from '@/features/product-sections/comparison/comparisonPlans'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'
import { usePlanPicker } from '@/features/product-sections/comparison/usePlanPicker'

export function CheckupSearchList({ route, debouncedSearchTerm }: ResultsTabProps) {
  // The tests are read only for the jump below; the list itself shows the checkups.
  const { searchTestsResults, searchCheckupsResults } = useAppSelector(({ search }) => search)
  const memberId = route.params?.memberId
  const isLoading = useAreResultsLoading()
  const { addOrRemove, openProductPage } = useResultActions({ route, debouncedSearchTerm })
  const { SEARCH_PAGE_CONFIG, PRODUCT_DETAIL_CONFIG } = useRemoteConfig().remoteConfig
  const { comparison } = useCheckupComparison(useSearchPageConfig().userCity)
  // The switch is applied to the result and not to the hook above, because hooks have to run in
  // the same order on each render. While it is off, `plans` is undefined.
  const plans = SEARCH_PAGE_CONFIG?.checkupComparision?.enable ? comparison : undefined
  const { picker, comparePlans } = usePlanPicker(memberId)
  usePageVisit('Select Checkups')
  // Takes this tab's results first, then the other tab's, then that other tab's type.
  // `TestsSearchList` passes the same in mirror image, so swapping the lists here would break the
  // pair.
  useJumpWhenEmpty(searchCheckupsResults, searchTestsResults, 'test')

  // Two shapes of one record: the serialized one is for the cart, the reported one for analytics.
  const onPressSelect = (checkup: SearchCheckupResult, index: number) =>
    addOrRemove(productCheckupSerializer(checkup), reportedCheckup(checkup), index)
  // The page is opened by the public package id, the same id that the plans are looked up by.
  const onViewDetails = (checkup: SearchCheckupResult, index: number) =>
    openProductPage(checkup.velzinPackageId, reportedCheckup(checkup), index)

  // The modal stands beside the list, not inside a card: the list recycles its cards as it
  // scrolls, and one modal serves them all.
  return (
    <>
      <SearchSectionList
        isLoading={isLoading}
        debouncedSearchTerm={debouncedSearchTerm}
        memberId={memberId}
        list={searchCheckupsResults}
        primarySectionHeader="Frequently booked checkups"
        renderSearchItems={({ item, index }) => (
          <SearchCheckupItem
            checkup={item}
            index={index}
            searchTerm={debouncedSearchTerm}
            memberId={memberId}
            productPage={Boolean(PRODUCT_DETAIL_CONFIG?.enableCheckupProductPage)}
            shouldShowComparison={findPlan(plans, item.velzinPackageId) !== undefined}
            onPressSelect={onPressSelect}
            onViewDetails={onViewDetails}
            openComparisonModal={checkupId => comparePlans([checkupId])}
          />
        )}
      >
        <CantFindTests searchTerm={debouncedSearchTerm} pageType={route.name} />
      </SearchSectionList>
      <CheckupComparisonModal {...picker} />
    </>
  )
}
