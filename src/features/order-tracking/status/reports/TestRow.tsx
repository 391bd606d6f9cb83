/*
 * Shows one line of a patient's tests: a sign, the name, and either the word that the report is
 * ready or the time it is due. A package also gets a link that opens PackageDialog with its
 * members. With neither a ready report nor a tat, no state is written under the name.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderTest } from '@/core/api/orderRecords'
import { reportTime } from '@/features/order-tracking/status/orderTimes'
import { ReadySign } from '@/features/order-tracking/status/pictures/ReadySign'
import { PackageDialog } from '@/features/order-tracking/status/reports/PackageDialog'
import { isItemReady } from '@/features/order-tracking/status/reports/readiness'
import { ReadyText } from '@/features/order-tracking/status/reports/ReadyText'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** A test or a package, and the time at which its report is due. */
export function TestRow({ item }: { item: OrderTest }) {
  // A package also counts as ready when all its members are, even if its own flag is false. Sign
  // and text share this one answer, so they can't disagree.
  const isReady = isItemReady(item)
  return (
    <View style={styles.row}>
      <ReadySign isReady={isReady} />
      <View style={styles.texts}>
        <Text style={styles.name}>{item.name}</Text>
        {isReady && <ReadyText>Report ready</ReadyText>}
        {!isReady && !!item.tat && <Text style={styles.due}>Reports ready by {reportTime(item.tat)}</Text>}
        {item.is_package && <Members item={item} />}
      </View>
    </View>
  )
}

/**
 * A component of its own, so that only packages hold dialog state and each row opens its own
 * dialog. The label names the package, because several links with the same words can stand on one
 * screen.
 */
function Members({ item }: { item: OrderTest }) {
  const [isShown, setIsShown] = useState(false)
  return (
    <>
      <BasePressable
        accessibilityLabel={`View all tests of ${item.name ?? 'the package'}`}
        hitSlop={8}
        onPress={() => setIsShown(true)}
        customStyle={styles.link}
      >
        <Text style={styles.linkText}>View all tests</Text>
        <ChevronRight size={18} color={Colors.green140} />
      </BasePressable>
      <PackageDialog item={item} isVisible={isShown} onClose={() => setIsShown(false)} />
    </>
  )
}

/**
 * Spread first in the styles below, which then add their font and colour.
 */
const small = { fontSize: H(12), lineHeight: H(18) }

/**
 * alignSelf keeps the link as wide as its words, so a press on the empty space beside it does
 * nothing, apart from the hitSlop.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: Fonts.manropeBold, fontSize: H(13), lineHeight: H(20) },
  due: { ...small, fontFamily: Fonts.manropeMedium, color: Colors.slate },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  linkText: { ...small, fontFamily: Fonts.manropeBold, color: Colors.green140 },
})
