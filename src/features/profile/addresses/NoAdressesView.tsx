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
  view: { alignItems: 'center' },
  // Its ground is round, so the texts may come closer: on a small phone they end above the floating button.
  picture: { width: 302, height: 270, marginTop: -24, marginBottom: -12 },
  title: { fontSize: 18, textAlign: 'center' },
  hint: { marginTop: 4, fontSize: 14, lineHeight: 21, color: Colors.slate, textAlign: 'center' },
})
