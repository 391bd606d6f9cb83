import { StyleSheet } from 'react-native'
import { Icon } from '@/ui/basics/Icon'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft } from '@/ui/pictures/signs'

/** The way back from a screen that has no bar. */
export const BackLink = ({ onPress }: { onPress: () => void }) => (
  <Icon
    icon={<ChevronLeft size={22} color={Colors.grey100} />}
    iconText="Back"
    iconContainerStyles={styles.link}
    iconTextStyle={styles.text}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  // The sign's own margin is taken back, so that it lines up with the text below.
  link: { alignSelf: 'flex-start', gap: 4, minHeight: 44, marginLeft: -6, paddingRight: 16 },
  text: { fontFamily: Fonts.manropeSemiBold, color: Colors.grey100 },
})
