import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { withOwnLines } from '@/ui/text/withOwnLines'

/** Stands in place of a list without addresses. */
export const NoAdressesView = ({ noAddressIssulstration }: { noAddressIssulstration: PictureSource }) => (
  <View style={styles.view}>
    <Picture source={noAddressIssulstration} style={styles.picture} />
    <Heading style={styles.title}>No Address Added Yet</Heading>
    <Text style={styles.hint}>
      {withOwnLines('Tap ‘Add new address’ button below\nto add your first address')}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center' },
  // Shrinks on small phones and under large text, to leave room for the texts above the floating button.
  picture: { flexShrink: 1, width: 302, height: 270 },
  title: { fontSize: 18, textAlign: 'center' },
  hint: { marginTop: 4, fontSize: 14, lineHeight: 21, color: Colors.slate, textAlign: 'center' },
})
