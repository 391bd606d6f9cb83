/*
 * Draws a pressable bar that looks like a search field. Each placeholder pairs still words with an
 * animation of them that is loaded separately; the bar picks a pair by name, and shows the still
 * words while the animation loads or when the caller stops it. Bar and still words take their look
 * from the same design tokens.
 */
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

/** Shows still words until the animation and its player have been loaded. */
function placeholder(text: string, importDocument: () => Promise<{ default: object }>) {
  const Still = () => <StillWords text={text} />
  // Waits for the document and the player together, so ChangingWords can't render with only one of
  // them. The loader returns a component that holds the loaded document in its closure.
  const Changing = lazyComponent(async () => {
    const [{ default: document }] = await Promise.all([importDocument(), loadAnimationPlayer()])
    return function ChangingWords() {
      return <AnimationPlayer document={document} loop style={styles.animation} />
    }
  }, Still)
  return { text, Still, Changing }
}

/**
 * Built once with the module, not during a render: a lazy component made in a render would be a
 * new type each time and would be mounted afresh. The imports are wrapped in functions, which
 * leaves the moment of loading to lazyComponent.
 */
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
  /**
   * A key of PLACEHOLDERS, so an entry added there is accepted here without a change to this type.
   */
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
  // The text is the accessibility label as well, so a screen reader gets the same words whether
  // they move or not.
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

/**
 * Takes the width that the magnifier and the gap leave; longer text is cut to one line.
 */
function StillWords({ text }: { text: string }) {
  const input = useSearchInput()
  const { fontFamily, fontSize, lineHeight } = input.Typo.Placeholder
  const color = input['Font-Color'].Placeholder
  return (
    <Text
      numberOfLines={1}
      // The whole text has to fit beside the magnifier.
      maxFontSizeMultiplier={1.75}
      style={{ flex: 1, color, fontFamily, fontSize: H(fontSize), lineHeight: H(lineHeight) }}
    >
      {text}
    </Text>
  )
}

const useSearchInput = () => useKitDesignTokens().designTokens.component.Input.Search.XL['Right-Icon']

/**
 * The animation's box is multiplied by the font scale: at 1.5 it is one and a half times as wide
 * and as high. flexShrink then lets it give way, so that the magnifier isn't pushed out of a
 * narrow bar.
 */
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
  // At this size the animation's letters are as large as those of the still text.
  // As a picture it doesn't follow the customer's text size by itself.
  animation: { width: H(212) * system.fontScale, height: H(32) * system.fontScale, flexShrink: 1 },
})
