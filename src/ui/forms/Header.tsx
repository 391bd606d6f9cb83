import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { FormBack } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { useBackButton } from '@/ui/useBackButton'

type HeaderProps = {
  /** The back button's picture, 50 by 50. */
  image?: PictureSource
  /** One screen back when left out. */
  onPressBack?: () => void
  title?: ReactNode
  element?: ReactNode
  style?: StyleProp<ViewStyle>
  iconStyles?: StyleProp<ImageStyle>
  buttonProps?: BasePressableProps
}

/**
 * The back button at the top of a form, with title and action beside it. `FormScreen` has it already. The phone's own
 * back button does the same.
 */
export function Header({ image, onPressBack, title, element, style, iconStyles, buttonProps }: HeaderProps) {
  const navigation = useNavigation()
  const goBack = onPressBack ?? navigation.goBack
  useBackButton(goBack)
  const marginTop = useEdgeInset('top')
  return (
    <View style={[styles.header, { marginTop }, style]}>
      <BasePressable
        testID="header-back-btn"
        accessibilityLabel="Back"
        onPress={() => goBack()}
        {...buttonProps}
      >
        <Picture source={image ?? <FormBack />} style={[styles.picture, iconStyles]} />
      </BasePressable>
      {title}
      {element}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // The header has this padding, not the picture. Otherwise the picture would stand below the middle of the title.
    paddingTop: 32,
    paddingBottom: 10,
    paddingLeft: 20,
  },
  picture: { width: 50, height: 50 },
})
