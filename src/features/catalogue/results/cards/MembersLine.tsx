/*
 * Draws the count and the names of a group's tests as one fact on a test's card. Up to
 * `MOST_NAMED_TESTS` names it is plain text; beyond that the line can be pressed, and a link
 * stands below it when the test has no product page. Both ways lead through `showAll` to the same
 * sheet, whose presence is held here in `show`. Only a press on the line itself is reported to
 * AppsFlyer.
 */
import { useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { CartSource } from '@/analytics/eventParametersNames'
import { appsFlyerEventNames, AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import type { SearchTestResult } from '@/core/api/catalogueRecords'
import { ACTION_GREEN, cardText } from '@/features/catalogue/results/cards/cardStyles'
import { Fact } from '@/features/catalogue/results/cards/facts'
import { MOST_NAMED_TESTS, renderGroupTests } from '@/features/catalogue/results/cards/groupTests'
import { ViewAllTestsBottomSheet } from '@/features/catalogue/results/cards/ViewAllTestsBottomSheet'
import { reportedTest, viewParameters } from '@/features/catalogue/results/reportedProduct'
import { BasePressable } from '@/ui/basics/BasePressable'
import { TestsIncluded } from '@/ui/pictures/factIcons'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The tests that a group contains. Where the line can't name them all, it opens a sheet that does. */
export function MembersLine({ test, searchTerm }: { test: SearchTestResult; searchTerm: string }) {
  const { groupTests: names = [], testName, hasProductPage } = test
  const [show, setShow] = useState(false)

  // Sends no event, because the link calls it directly and the line reports before it calls.
  function showAll() {
    setShow(true)
    Keyboard.dismiss()
  }

  function onPressLine() {
    // `from` comes after the spread, so it wins over an entry of the same name.
    const parameters = { ...viewParameters(reportedTest(test)), from: CartSource.search }
    AppsFlyerInstanceEvent(appsFlyerEventNames.productPageView, parameters)
    showAll()
  }

  const line = (
    <Fact Icon={TestsIncluded}>
      <Text style={cardText.strong}>{`${names.length} test${names.length === 1 ? '' : 's'}: `}</Text>
      {renderGroupTests(names, searchTerm)}
    </Fact>
  )
  // These names all fit in the line, so nothing is left for a sheet to add. The return stands
  // below `useState`, so the hook runs whatever the count is.
  if (names.length <= MOST_NAMED_TESTS) return line
  return (
    <>
      <BasePressable accessibilityHint="Lists all tests" onPress={onPressLine}>
        {line}
      </BasePressable>
      {!hasProductPage && (
        <BasePressable hitSlop={8} onPress={showAll} customStyle={styles.link}>
          <Text style={styles.linkText}>View all tests</Text>
          <ChevronRight size={14} color={ACTION_GREEN} />
        </BasePressable>
      )}
      {show && <ViewAllTestsBottomSheet setShow={setShow} tests={names} testName={testName} />}
    </>
  )
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    marginTop: 6,
    marginLeft: H(18) + 8,
  },
  linkText: { ...cardText.strong, color: ACTION_GREEN },
})
