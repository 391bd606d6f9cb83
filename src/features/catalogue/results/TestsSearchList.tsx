/*
 * Shows the tests that the catalogue search left in the store, in the same way as
 * `CheckupSearchList` does for checkups but without a comparison of plans. Presses on a card go to
 * the shared result actions, and `SearchSectionList` chooses between loader, cards and the empty
 * page.
 */
import { usePageVisit } from '@/analytics/usePageVisit'
import type { SearchTestResult } from '@/core/api/catalogueRecords'
import { useAppSelector } from '@/core/store/state'
import { productTestSerializer } from '@/features/cart/cartRecords'
import { CantFindTests } from '@/features/catalogue/results/CantFindTests'
import { SearchTestItem } from '@/features/catalogue/results/cards/SearchTestItem'
import { reportedTest } from '@/features/catalogue/results/reportedProduct'
import {
  useAreResultsLoading,
  useJumpWhenEmpty,
  type ResultsTabProps,
} from '@/features/catalogue/results/resultsTab'
import { SearchSectionList } from '@/features/catalogue/results/SearchSectionList'
import { useResultActions } from '@/features/catalogue/results/useResultActions'

export function TestsSearchList({ route, debouncedSearchTerm }: ResultsTabProps) {
  // The checkups serve only the jump below.
  const { searchTestsResults, searchCheckupsResults } = useAppSelector(({ search }) => search)
  const memberId = route.params?.memberId
  const isLoading = useAreResultsLoading()
  const { addOrRemove, openProductPage } = useResultActions({ route, debouncedSearchTerm })
  usePageVisit('Select Tests')
  // This tab's results come first, then the checkups, then the type of the tab that holds them.
  useJumpWhenEmpty(searchTestsResults, searchCheckupsResults, 'checkup')

  // The cart gets the serialized test, analytics the reported one with its `id` unchanged.
  const onPressSelect = (test: SearchTestResult, index: number) =>
    addOrRemove(productTestSerializer(test), reportedTest(test), index)
  // Here the reported `id` is replaced by the public one, so that the report names the same id
  // that the page is opened by. The spread has to come first, or the old `id` would win.
  const onViewDetails = (test: SearchTestResult, index: number) =>
    openProductPage(test.velzinTestId, { ...reportedTest(test), id: test.velzinTestId }, index)

  return (
    <SearchSectionList
      isLoading={isLoading}
      debouncedSearchTerm={debouncedSearchTerm}
      memberId={memberId}
      list={searchTestsResults}
      primarySectionHeader="Frequently booked tests"
      renderSearchItems={({ item, index }) => (
        <SearchTestItem
          test={item}
          index={index}
          searchTerm={debouncedSearchTerm}
          memberId={memberId}
          onPressSelect={onPressSelect}
          onViewDetails={onViewDetails}
        />
      )}
    >
      <CantFindTests searchTerm={debouncedSearchTerm} pageType={route.name} />
    </SearchSectionList>
  )
}
