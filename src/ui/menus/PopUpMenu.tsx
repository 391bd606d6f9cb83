import { useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Fading } from '@/platform/views/motion/fading'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { ScreenModal } from '@/ui/dialogs/ScreenModal'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type Place = { left: number; right: number; top: number; bottom: number }

const GAP = 4
/** Kept free between the menu and the window's edges. */
const MARGIN = 8
const NOWHERE: Place = { left: 0, right: 0, top: 0, bottom: 0 }

type PopUpMenuProps = {
  isVisible: boolean
  /** Called by a press beside the menu, and by the back button. */
  onClose: () => void
  /** The menu's name for screen readers. */
  accessibilityLabel: string
  /** The view at which the menu opens: usually the button that opens it. */
  anchor: ReactNode
  /** The side at which the menu lines up with its anchor. */
  side?: 'left' | 'right'
  maxHeight?: number
  /** The menu's own style, such as its width. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A small menu over the whole app. It opens below its anchor, or above it if there is more room. */
export function PopUpMenu({ isVisible, anchor, ...menu }: PopUpMenuProps) {
  const anchorView = useRef<View>(null)
  const [place, setPlace] = useState<Place>()
  useLayoutEffect(() => {
    // In tests a view can't be measured.
    setPlace(isVisible ? (anchorView.current?.getBoundingClientRect?.() ?? NOWHERE) : undefined)
  }, [isVisible])
  return (
    <>
      <View ref={anchorView} collapsable={false}>
        {anchor}
      </View>
      {isVisible && place && <OpenMenu {...menu} place={place} />}
    </>
  )
}

type OpenMenuProps = Omit<PopUpMenuProps, 'isVisible' | 'anchor'> & { place: Place }

function OpenMenu({ place, side = 'right', maxHeight = Infinity, ...menu }: OpenMenuProps) {
  const window = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const roomBelow = window.height - bottom - MARGIN - (place.bottom + GAP)
  const roomAbove = place.top - GAP - top - MARGIN
  const isBelow = roomBelow >= Math.min(maxHeight, 240) || roomBelow >= roomAbove
  const vertical = isBelow ? { top: place.bottom + GAP } : { bottom: window.height - place.top + GAP }
  const horizontal =
    side === 'right'
      ? { right: Math.max(MARGIN, window.width - place.right) }
      : { left: Math.max(MARGIN, place.left) }
  return (
    <ScreenModal
      transparent
      aria-label={menu.accessibilityLabel}
      // The menu closes without fading out. While it faded, an iPhone couldn't show a dialog that the menu opens.
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={menu.onClose}
    >
      <View style={styles.window}>
        <BasePressable
          noFeedback
          accessible={false}
          tabIndex={-1}
          onPress={menu.onClose}
          customStyle={styles.beside}
        />
        <Fading
          leavesAtOnce
          accessibilityRole="menu"
          style={[
            styles.menu,
            vertical,
            horizontal,
            { maxHeight: Math.min(maxHeight, isBelow ? roomBelow : roomAbove) },
            menu.style,
          ]}
        >
          <ScrollView bounces={false}>{menu.children}</ScrollView>
        </Fading>
        <DoubleTapShield />
      </View>
    </ScreenModal>
  )
}

type MenuItemProps = {
  onPress: () => void
  /** Writes the text in red, for an entry that deletes something. */
  isDangerous?: boolean
  /** A text, or the caller's own row. */
  children: ReactNode
  /** Needed when the row isn't a text. */
  accessibilityLabel?: string
}

export const MenuItem = ({ onPress, isDangerous, children, accessibilityLabel }: MenuItemProps) => (
  <BasePressable
    accessibilityRole="menuitem"
    accessibilityLabel={accessibilityLabel}
    onPress={onPress}
    customStyle={styles.item}
  >
    {typeof children === 'string' ? (
      <Text style={[styles.text, isDangerous && styles.danger]}>{children}</Text>
    ) : (
      children
    )}
  </BasePressable>
)

export const MenuDivider = () => <View style={styles.divider} />

const styles = StyleSheet.create({
  window: { flex: 1 },
  beside: { position: 'absolute', inset: 0, cursor: 'auto' },
  menu: {
    position: 'absolute',
    minWidth: 80,
    borderRadius: 8,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(8),
  },
  item: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  text: { fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  danger: { color: Colors.red100 },
  divider: { height: 1, backgroundColor: Colors.grey10 },
})
