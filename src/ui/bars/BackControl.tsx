import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from '@/ui/basics/Icon'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'

type BackControlProps = {
  /** What the press does. */
  text?: string
  /** The page's, shown in place of the text. */
  title?: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** The arrow with "Back" or a title beside it. The bars and `BackLink` use it. */
export const BackControl = ({ text = 'Back', title, onPress, style }: BackControlProps) => (
  <Icon
    accessibilityLabel={text}
    subject={title}
    icon={
      <View>
        <ChevronLeft size={18} color={Colors.slate} />
      </View>
    }
    iconText={title ?? text}
    iconTextStyle={styles.text}
    iconTextContainerStyle={styles.textBox}
    numberOfLines={2}
    iconContainerStyles={[styles.control, style]}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  control: { flexShrink: 1, gap: H(10) },
  textBox: { flexShrink: 1, alignItems: 'stretch' },
  text: { fontFamily: Fonts.montserratBold, fontSize: H(14), color: Colors.slate, textAlign: 'left' },
})
