/*
 * Lays out a row of three parts, in which the middle takes the width that the sides leave. The
 * props are split in two steps, and what remains, such as a `testID` or `onLayout`, goes to the
 * outer view.
 */
import type { ReactNode } from 'react'
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { Text } from '@/ui/text/Text'

/**
 * `style` is left out in favour of `cardStyle`, and `children` because the card builds its own.
 */
type CardProps = Omit<ViewProps, 'style' | 'children'> & {
  leftComponent?: ReactNode
  rightComponent?: ReactNode
  title?: ReactNode
  description?: ReactNode
  cardStyle?: StyleProp<ViewStyle>
  centerComponentStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<ViewStyle>
  titleTextStyle?: StyleProp<TextStyle>
  descriptionStyle?: StyleProp<ViewStyle>
  descriptionTextStyle?: StyleProp<TextStyle>
}

/**
 * Title and description in the middle, and a component at each side. Title and description are texts, or elements of
 * the caller.
 */
export function CardGroupWithTitleDescriptionLeftRightComponents(props: CardProps) {
  const { leftComponent, rightComponent, cardStyle, centerComponentStyle, ...rest } = props
  const {
    title,
    titleStyle,
    titleTextStyle,
    description,
    descriptionStyle,
    descriptionTextStyle,
    ...others
  } = rest
  // An absent side gets no wrapper at all. The title's and description's wrappers are drawn even
  // when empty, so their styles still take up room.
  return (
    <View {...others} style={[styles.componentCardStyle, cardStyle]}>
      {Boolean(leftComponent) && <View>{leftComponent}</View>}
      <View style={[styles.centerComponentContainer, centerComponentStyle]}>
        <View style={[styles.componentTitleStyle, titleStyle]}>{asText(title, titleTextStyle)}</View>
        <View style={descriptionStyle}>{asText(description, descriptionTextStyle)}</View>
      </View>
      {Boolean(rightComponent) && <View>{rightComponent}</View>}
    </View>
  )
}

/**
 * Only a string gets the text style; an element keeps its own.
 */
const asText = (content: ReactNode, style: StyleProp<TextStyle>) =>
  typeof content === 'string' ? <Text style={style}>{content}</Text> : content

/**
 * The middle centres its content, but the title overrides this and stands at the left, so only the
 * description is centred.
 */
const styles = StyleSheet.create({
  componentCardStyle: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  centerComponentContainer: { flex: 1, alignItems: 'center' },
  componentTitleStyle: { alignSelf: 'flex-start' },
})
