/*
 * Fills the common card frame with the facts of one test. From the top come the report time, other
 * names, group members, fasting, gender and requisites, with dashed rules between those sections
 * that are present. Presses on the add control and on the details link return the test and its
 * index to the list. Unlike a checkup, a test mentions fasting only when it is required, and its
 * own `hasProductPage` decides on the link.
 */
import { StyleSheet } from 'react-native'
import type { SearchTestResult } from '@/core/api/catalogueRecords'
import { cartIdOf } from '@/features/cart/cartRecords'
import { AddControl } from '@/features/catalogue/results/cards/AddControl'
import { cardText } from '@/features/catalogue/results/cards/cardStyles'
import { DashedRule, FastingFact, GenderFact, isForOneGender } from '@/features/catalogue/results/cards/facts'
import { MembersLine } from '@/features/catalogue/results/cards/MembersLine'
import { ReportTime } from '@/features/catalogue/results/cards/ReportTime'
import { RequisiteComponent, requisitesOf } from '@/features/catalogue/results/cards/RequisiteComponent'
import { ResultCard, type ResultItemProps } from '@/features/catalogue/results/cards/ResultCard'
import { useResultTags } from '@/features/catalogue/results/cards/useResultTags'
import { ViewDetail } from '@/features/catalogue/results/cards/ViewDetail'
import { Text } from '@/ui/text/Text'

/**
 * The card holds no state itself, but two of its children do: `MembersLine` its open sheet and
 * `RequisiteComponent` its unfolded text. Both are keyed by the test's id, so they start afresh
 * when the list reuses the card for another test.
 */
export function SearchTestItem(props: ResultItemProps<SearchTestResult> & { test: SearchTestResult }) {
  const { test, index, searchTerm, memberId, onPressSelect, onViewDetails } = props
  const { testName, testAlias = [], groupTests = [], genderDescription } = test
  const { popular, recommended } = useResultTags('test', test.velzinTestId)
  // The field arrives as a number or a boolean. Converting it keeps a 0 from being drawn as a
  // child through `&&`.
  const needsFasting = Boolean(test.isFastingRequired)
  const requisites = requisitesOf(test.requisite)

  // Members, fasting and gender share a single rule, so its condition has to name all three. With
  // none of them it is left out, and no rule stands above an empty space.
  return (
    <ResultCard
      name={testName}
      recommended={recommended}
      listPrice={test.strikeOffPrice}
      price={test.consumerPrice}
      addControl={
        <AddControl
          type="test"
          cartId={cartIdOf('test', test)}
          name={testName}
          memberId={memberId}
          onPress={() => onPressSelect(test, index)}
        />
      }
    >
      <ReportTime information={test.appTatInformation} popular={popular} />
      {testAlias.length > 0 && (
        <>
          <DashedRule />
          <Text style={styles.aliases}>
            Also known as <Text style={cardText.strong}>{testAlias.join(' | ')}</Text>
          </Text>
        </>
      )}
      {(groupTests.length > 0 || needsFasting || isForOneGender(genderDescription)) && <DashedRule />}
      {groupTests.length > 0 && <MembersLine key={test.id} test={test} searchTerm={searchTerm} />}
      {needsFasting && <FastingFact isRequired />}
      <GenderFact genderDescription={genderDescription} />
      {requisites.length > 0 && (
        <>
          <DashedRule />
          <RequisiteComponent key={test.id} requisites={requisites} />
        </>
      )}
      {test.hasProductPage && (
        <ViewDetail name={test.testName} navigateToNextPage={() => onViewDetails(test, index)} />
      )}
    </ResultCard>
  )
}

const styles = StyleSheet.create({ aliases: { ...cardText.fact, marginTop: 8 } })
