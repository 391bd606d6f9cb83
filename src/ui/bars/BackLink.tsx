import { StyleSheet } from 'react-native'
import { BackControl } from '@/ui/bars/BackControl'

/** The way back from a screen that has no bar. */
export const BackLink = ({ onPress }: { onPress: () => void }) => (
  <BackControl onPress={onPress} style={styles.link} />
)

const styles = StyleSheet.create({
  // Makes up for the arrow's own margin, so that the arrow lines up with the text below.
  link: { alignSelf: 'flex-start', minHeight: 44, marginLeft: -6, paddingRight: 16 },
})
