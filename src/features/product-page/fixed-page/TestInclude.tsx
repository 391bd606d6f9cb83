/*
 * Lists the names of the included tests under a heading and a count. The entries may be strings or
 * records; both are reduced to names first, and the heading, the count and the rows then work from
 * that one list.
 */
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import { blockStyles } from '@/features/product-page/fixed-page/blockStyles'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'

/** A checkup's tests are records. A test's parameters are only names. */
type TestIncludeProps = { isVisible?: boolean; testsList?: (string | { testName?: string })[] }

export function TestInclude({ isVisible, testsList = [] }: TestIncludeProps) {
  // `|| []` makes `flatMap` drop an entry without a name: "Iron", { testName: "Zinc" } and {} give
  // two names. The count below therefore matches the rows.
  const names = testsList.flatMap(test => (typeof test === 'string' ? test : test.testName) || [])
  // Tests the names and not `testsList`, so a list of nameless records draws no heading either.
  if (!isVisible || names.length === 0) return null
  return (
    <View style={blockStyles.block}>
      <AppText accessibilityRole="header" style={blockStyles.heading}>
        {pluralize('Test', names.length)} Included
      </AppText>
      <AppText style={styles.count}>
        {names.length} {pluralize('test', names.length)}
      </AppText>
      {names.map((name, index) => (
        <Item key={index} name={name} />
      ))}
    </View>
  )
}

const Item = ({ name }: { name: string }) => (
  <View style={styles.item}>
    <AppText style={blockStyles.text}>{name}</AppText>
  </View>
)

const styles = StyleSheet.create({
  count: {
    marginBottom: 4,
    fontFamily: Fonts.montserratMedium,
    fontSize: 12,
    lineHeight: 18,
    color: Colors.stone,
  },
  item: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
})
