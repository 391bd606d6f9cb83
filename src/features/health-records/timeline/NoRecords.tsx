import { StyleSheet, View } from 'react-native'
import { NoRecordsPicture } from '@/features/health-records/pictures/NoRecordsPicture'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'
import { withOwnLines } from '@/ui/text/withOwnLines'

export const NoRecords = () => (
  <View style={styles.page}>
    <NoRecordsPicture width={200} />
    <Text style={styles.text}>
      {withOwnLines('One place to store all important\nhealth records- prescriptions, lab reports etc')}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16, paddingBottom: 96 },
  text: {
    fontFamily: Fonts.manropeMedium,
    fontSize: 14,
    lineHeight: 21,
    color: Colors.grey80,
    textAlign: 'center',
  },
})
