/*
 * Shows the remarks on one value in a tinted box, with the pathologist's name and qualification
 * under them when they are known.
 */
import { StyleSheet, View } from 'react-native'
import type { InvestigationDataPoint } from '@/core/api/health/healthProfileRecords'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** The pathologist's remarks on a value. */
export function Remarks({ point }: { point?: InvestigationDataPoint }) {
  // The empty object stands in for a missing point or missing details, so that destructuring can't
  // throw. The qualification is drawn only inside the name's block, so without a name it isn't
  // shown either.
  const { name, qualification } = point?.pathologist_details ?? {}
  return (
    <View style={styles.box}>
      <Text style={styles.remarks}>{point?.medical_remarks_text}</Text>
      {name && (
        <View>
          <Text style={styles.name}>{name}</Text>
          {qualification && <Text style={styles.qualification}>{qualification}</Text>}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Colors.astonGreen05,
  },
  remarks: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 20 },
  name: { fontFamily: Fonts.manropeBold, fontSize: 12, lineHeight: 18 },
  qualification: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
})
