/*
 * Shows the tests of one package in a dialog, under its name and the state of its report. The
 * parent owns the visibility: the close button and the window both report through onClose, and
 * nothing is hidden until isVisible changes. The dialog only reads the item and keeps no state.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import type { OrderTest } from '@/core/api/orderRecords'
import { reportTime } from '@/features/order-tracking/status/orderTimes'
import { ReadySign } from '@/features/order-tracking/status/pictures/ReadySign'
import { ReadyText } from '@/features/order-tracking/status/reports/ReadyText'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import normalize from '@/ui/normalize'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type PackageDialogProps = { item: OrderTest; isVisible: boolean; onClose: () => void }

/** The tests of a package, each with its sign. */
export function PackageDialog({ item, isVisible, onClose }: PackageDialogProps) {
  // These two fields describe the package as a whole, while the rows below read the flag of their
  // own test. The default list covers a package that comes without tests.
  const { is_report_ready, tat, tests = [] } = item
  // With || an empty name gets the fallback as well, which ?? would let through. The result is
  // both the heading and the window's accessibility label.
  const name = item.name || 'Velzin Package'
  // The !! before tat matters: an empty string left by && would be rendered outside a Text, which
  // React Native rejects. The signs are pictures, so their state is also given as a label for
  // screen readers.
  return (
    <DialogWindow accessibilityLabel={name} isVisible={isVisible} onClose={onClose}>
      <View style={styles.panel}>
        <View style={styles.top}>
          <View style={styles.titles}>
            <Heading style={styles.title}>{name}</Heading>
            {is_report_ready && <ReadyText>Reports ready</ReadyText>}
            {!is_report_ready && !!tat && <Text style={styles.due}>Report ready by {reportTime(tat)}</Text>}
          </View>
          <CloseButton onPress={onClose} />
        </View>
        <ScrollView style={styles.list} contentContainerStyle={styles.tests}>
          {tests.map((test, index) => (
            <View key={test.test ?? index} style={styles.test}>
              <View accessible role="img" aria-label={test.is_report_ready ? 'Ready' : 'Not ready yet'}>
                <ReadySign isReady={test.is_report_ready} />
              </View>
              <Text numberOfLines={1} style={styles.name}>
                {test.name}
              </Text>
            </View>
          ))}
        </ScrollView>
      </View>
    </DialogWindow>
  )
}

/**
 * The list doesn't grow beyond its content but may shrink, so a long package scrolls under a
 * header that stays in place.
 */
const styles = StyleSheet.create({
  panel: { ...dialogCard, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, marginBottom: 12 },
  titles: { flex: 1, gap: 4 },
  title: { fontSize: H(16), lineHeight: H(22) },
  due: { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18), color: Colors.slate },
  list: { flexGrow: 0, flexShrink: 1 },
  tests: { gap: 12 },
  test: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: {
    flexShrink: 1,
    width: normalize(195),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    lineHeight: H(20),
  },
})
