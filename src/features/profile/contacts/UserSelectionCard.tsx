/*
 * Draws one tappable row: a picture, one or two lines of text and a round check mark. The row
 * holds no state of its own. A tap calls `onSelection`, and the look changes once the parent
 * passes a new `isSelected`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Avatar } from '@/ui/basics/Avatar'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { RoundCheckOff, RoundCheckOn } from '@/ui/pictures/checks'
import { rowTexts } from '@/ui/sheets/rowTexts'
import { Text } from '@/ui/text/Text'

type UserSelectionCardProps = {
  isSelected: boolean
  onSelection: () => void
  avatarSource?: string
  text1: string
  text2?: string
  style?: StyleProp<ViewStyle>
  buttonProps?: BasePressableProps
}

/**
 * `buttonProps` is spread after the role and the checked state, so it can replace those, but
 * before `onPress` and `customStyle`, so it can't replace these two. `Boolean(text2)` matters for
 * an empty text: `'' && …` would leave a bare string outside a Text, which React Native doesn't
 * accept.
 */
export function UserSelectionCard(props: UserSelectionCardProps) {
  const { isSelected, onSelection, avatarSource, text1, text2, style, buttonProps } = props
  return (
    <BasePressable
      role="checkbox"
      aria-checked={isSelected}
      {...buttonProps}
      onPress={onSelection}
      customStyle={[styles.row, style]}
    >
      <View>
        <Avatar source={avatarSource} size={50} />
        {isSelected && <View style={styles.ring} />}
      </View>
      <View style={rowTexts.both}>
        <Text numberOfLines={1} style={rowTexts.name}>
          {text1}
        </Text>
        {Boolean(text2) && (
          <Text numberOfLines={1} style={rowTexts.details}>
            {text2}
          </Text>
        )}
      </View>
      {isSelected ? <RoundCheckOn /> : <RoundCheckOff />}
    </BasePressable>
  )
}

/**
 * The ring lies over the picture without taking up room, so ticking a row doesn't shift it. Its
 * radius of 25 is half the picture's size of 50.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  ring: { position: 'absolute', inset: 0, borderRadius: 25, borderWidth: 2, borderColor: Colors.green100 },
})
