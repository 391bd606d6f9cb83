/*
 * Fills the common card frame with the facts of one checkup. The record's fields are first brought
 * into forms that can be drawn: absent lists become empty, names are gathered from the tests'
 * metadata and the requisite is split. Each part is then drawn only if it has something to say,
 * except for fasting, which is stated either way. Presses go back to the list with the checkup and
 * its index, while a comparison is asked for by package id.
 */
import type { SearchCheckupResult } from '@/core/api/catalogueRecords'
import { calculatePackageTAT } from '@/core/catalogue/turnaroundTime'
import { pluralize } from '@/core/text'
import { cartIdOf } from '@/features/cart/cartRecords'
import { AddControl } from '@/features/catalogue/results/cards/AddControl'
import { cardText } from '@/features/catalogue/results/cards/cardStyles'
import { Fact, FastingFact, GenderFact, Rule } from '@/features/catalogue/results/cards/facts'
import { renderGroupTests } from '@/features/catalogue/results/cards/groupTests'
import { ReportTime } from '@/features/catalogue/results/cards/ReportTime'
import { RequisiteComponent, requisitesOf } from '@/features/catalogue/results/cards/RequisiteComponent'
import { ResultCard, type ResultItemProps } from '@/features/catalogue/results/cards/ResultCard'
import { useResultTags } from '@/features/catalogue/results/cards/useResultTags'
import { ViewDetail } from '@/features/catalogue/results/cards/ViewDetail'
import { Parameters, TestsIncluded } from '@/ui/pictures/factIcons'
import { Text } from '@/ui/text/Text'

type SearchCheckupItemProps = ResultItemProps<SearchCheckupResult> & {
  /**
   * `logisticTat` is used only in the turnaround calculation that helps to decide on the rule
   * above the facts.
   */
  checkup: SearchCheckupResult & { logisticTat?: number }
  /** Whether checkups have product pages at all. */
  productPage: boolean
  /**
   * Adds the compare button, but only where the link to the details is drawn as well.
   */
  shouldShowComparison: boolean
  /**
   * Receives the package id as a string, not the `id` of the record.
   */
  openComparisonModal: (checkupId: string) => void
}

export function SearchCheckupItem(props: SearchCheckupItemProps) {
  const { checkup, index, searchTerm, memberId, onPressSelect, onViewDetails } = props
  const { productPage, shouldShowComparison, openComparisonModal } = props
  const {
    packageName,
    velzinPackageId,
    numberOfParameters = 0,
    testsMetadata = [],
    genderDescription,
  } = checkup
  const { popular, recommended } = useResultTags('checkup', velzinPackageId)
  // An entry without a name becomes an empty array, which `flatMap` removes. So `names` can be
  // shorter than `testsMetadata`, and the line of tests disappears when no entry has a name.
  const names = testsMetadata.flatMap(({ testName }) => testName ?? [])
  const requisites = requisitesOf(checkup.requisite)
  // Decides only on the rule between the prices and the facts; each fact below makes its own
  // check. A new fact that can stand alone needs a condition here too, or it would follow the
  // prices without a rule.
  const hasFacts =
    numberOfParameters > 0 ||
    names.length > 0 ||
    calculatePackageTAT(testsMetadata, checkup.logisticTat) !== undefined ||
    genderDescription !== 'both'

  // `RequisiteComponent` is keyed by the checkup's id, because the list reuses cards and an
  // unfolded block would otherwise stay unfolded for the next checkup. One test that requires
  // fasting is enough to make the whole checkup require it. The link to the details depends on
  // `productPage` and a package id, not on the record's own `hasProductPage`.
  return (
    <ResultCard
      name={packageName}
      recommended={recommended}
      listPrice={checkup.totalTestsPrice}
      price={checkup.consumerPrice}
      addControl={
        <AddControl
          type="checkup"
          cartId={cartIdOf('checkup', checkup)}
          name={packageName}
          memberId={memberId}
          onPress={() => onPressSelect(checkup, index)}
        />
      }
    >
      {hasFacts && <Rule />}
      {numberOfParameters > 0 && (
        <Fact Icon={Parameters}>
          <Text style={cardText.strong}>
            {`${numberOfParameters} ${pluralize('parameter', numberOfParameters)} included`}
          </Text>
        </Fact>
      )}
      {names.length > 0 && (
        <Fact Icon={TestsIncluded}>
          <Text style={cardText.strong}>Tests included:</Text>
          {renderGroupTests(names, searchTerm)}
        </Fact>
      )}
      <ReportTime information={checkup.appTatInformation} popular={popular} />
      <FastingFact isRequired={testsMetadata.some(test => test.isFastingRequired === 1)} />
      <GenderFact genderDescription={genderDescription} />
      {requisites.length > 0 && (
        <>
          <Rule />
          <RequisiteComponent key={checkup.id} requisites={requisites} />
        </>
      )}
      {productPage && Boolean(velzinPackageId) && (
        <ViewDetail
          name={packageName}
          navigateToNextPage={() => onViewDetails(checkup, index)}
          onCompare={shouldShowComparison ? () => openComparisonModal(String(velzinPackageId)) : undefined}
        />
      )}
    </ResultCard>
  )
}
