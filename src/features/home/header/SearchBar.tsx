import { StyleSheet } from 'react-native'
import { system } from '@/platform/device/system'
import { AnimationPlayer, loadAnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useKitDesignTokens } from '@/ui/kit/ThemeContext'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { Magnifier } from '@/ui/pictures/signs'
import { H, pressHeight } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The words stand still until the document in which they change has come, and its player too. */
function placeholder(text: string, importDocument: () => Promise<{ default: object }>) {
  const Still = () => <StillWords text={text} />
  const Changing = lazyComponent(async () => {
    const [{ default: document }] = await Promise.all([importDocument(), loadAnimationPlayer()])
    return function ChangingWords() {
      return <AnimationPlayer document={document} loop style={styles.animation} />
    }
  }, Still)
  return { text, Still, Changing }
}

const PLACEHOLDERS = {
  SearchForTests: placeholder('Search for tests', () => import('./animations/searchForTests.json')),
  SearchForCheckups: placeholder('Search for checkups', () => import('./animations/searchForCheckups.json')),
  SearchForTestsOrCheckups: placeholder(
    'Search for tests or checkups',
    () => import('./animations/searchForTestsOrCheckups.json'),
  ),
}

export type SearchBarProps = {
  onSearchBarPress: () => void
  animation?: keyof typeof PLACEHOLDERS
  stopPlaceholderAnimation?: boolean
}

/** Looks like a field, and opens the search. */
export function SearchBar({
  onSearchBarPress,
  animation = 'SearchForTests',
  stopPlaceholderAnimation,
}: SearchBarProps) {
  const { Color, Border } = useSearchInput().Container
  const { text, Still, Changing } = PLACEHOLDERS[animation]
  return (
    <BasePressable
      accessibilityLabel={text}
      onPress={onSearchBarPress}
      customStyle={[
        styles.bar,
        { backgroundColor: Color, borderColor: Border.color, borderWidth: Border.width },
      ]}
    >
      {stopPlaceholderAnimation ? <Still /> : <Changing />}
      <Magnifier size={H(22)} color={Colors.orange100} />
    </BasePressable>
  )
}

function StillWords({ text }: { text: string }) {
  const input = useSearchInput()
  const { fontFamily, fontSize, lineHeight } = input.Typo.Placeholder
  const color = input['Font-Color'].Placeholder
  return (
    <Text
      numberOfLines={1}
      // The whole sentence has to fit beside the sign.
      maxFontSizeMultiplier={1.75}
      style={{ flex: 1, color, fontFamily, fontSize: H(fontSize), lineHeight: H(lineHeight) }}
    >
      {text}
    </Text>
  )
}

const useSearchInput = () => useKitDesignTokens().designTokens.component.Input.Search.XL['Right-Icon']

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    height: pressHeight(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: H(8),
    paddingHorizontal: H(18),
    borderRadius: H(14),
    boxShadow: `0 4px 12px ${withOpacity(Colors.grey80, 0.1)}`,
  },
  // The documents' own size, seven tenths of the bar: their letters are then as large as the still ones.
  // Being drawn, they don't follow the customer's text size by themselves.
  animation: { width: H(212) * system.fontScale, height: H(32) * system.fontScale, flexShrink: 1 },
})
