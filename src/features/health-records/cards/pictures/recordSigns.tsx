/*
 * Makes the round signs of the record cards. `onDisc` fixes the sign and its two colours when the
 * module loads, so the cards get components that need no props.
 */
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Sign, type SignProps } from '@/ui/pictures/Sign'

/**
 * Call this at module level: each call creates a new component type, which React would remount if
 * it were made during a render.
 */
const onDisc = (name: SignProps['name'], color: string, backgroundColor: string) => {
  const RecordSign = () => (
    <View style={[styles.disc, { backgroundColor }]}>
      <Sign name={name} color={color} />
    </View>
  )
  return RecordSign
}

export const ReportSign = onDisc('reportRecord', Colors.deepGreen100, Colors.deepGreen10)
export const FailedReportSign = onDisc('failedReport', Colors.red100, Colors.red10)
export const NoteSign = onDisc('note', Colors.gold120, Colors.gold20)
/** A stethoscope. */
export const ConsultationSign = onDisc('consultation', Colors.orange120, Colors.orange20)

const styles = StyleSheet.create({
  disc: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
})
