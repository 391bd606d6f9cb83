/*
 * Shows a picture, a short text and a button that leads to adding a record. HealthRecordsView
 * decides when it appears and what onAdd opens, so it keeps no state of its own.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { NoRecordsPicture } from '@/features/health-records/pictures/NoRecordsPicture'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { withOwnLines } from '@/ui/text/withOwnLines'

/** Stands in for an empty list of records. */
export function NoRecords({ onAdd }: { onAdd: () => void }) {
  // The picture and the button follow the window: at 400 by 800, the picture is 280 wide and the
  // button at least 64 high.
  const { width, height } = useWindowDimensions()
  // Replaces the page's padding at the bottom only, to leave room for the device's edge.
  const paddingBottom = useEdgeInset('bottom') + V(20)
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom }]}>
      <NoRecordsPicture width={width * 0.7} />
      <Heading style={styles.title}>No health records found</Heading>
      <Text style={styles.text}>
        {withOwnLines('Keep track of all your prescriptions and \nreports in one place.')}
      </Text>
      <SubmitButton
        buttonText="+ Add a health record"
        onSubmit={onAdd}
        buttonStyle={[styles.button, { minHeight: height * 0.08 }]}
        textStyle={styles.label}
      />
    </ScrollView>
  )
}

/**
 * flexGrow centres the content when it fits, and still lets it scroll when large text makes it
 * taller than the window.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: V(8), padding: H(20) },
  title: { marginTop: V(12), fontSize: H(18), textAlign: 'center' },
  text: { color: Colors.slate, fontSize: H(14), lineHeight: H(21), textAlign: 'center' },
  button: { height: 'auto', marginTop: V(16) },
  label: { fontSize: H(16) },
})
