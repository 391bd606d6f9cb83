import type { BottomSheetProps } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import type { SheetControl, SheetMethods } from '@/ui/sheets/sheetControl'

type LibrarySettings = Omit<
  Partial<BottomSheetProps>,
  'children' | 'snapPoints' | 'footerComponent' | 'ref' | 'animateOnMount' | 'accessibilityLabel'
>

/**
 * The settings that owners may give to any shell. Those that aren't listed here go to the library that moves the sheet.
 */
export type SheetSettings = LibrarySettings & {
  ref?: Ref<SheetMethods>
  /** The sheet's name for screen readers. */
  accessibilityLabel: string
  /** Names the sheet for tests. */
  name?: string
  /** Points above the system's bar, or shares of the room such as "50%". Without them the content gives the height. */
  snapPoints?: (number | string)[]
  /** Stays at the lower edge; the content ends above it. */
  footerComponent?: ReactNode
  /** Called when a presented sheet has gone, like `onClose`. */
  onDismiss?: () => void
  /** Called by the back button while the sheet is open. Without it the back button closes the sheet. */
  onBackPress?: () => void
}

/** The settings that each shell decides for its sheets. */
export type SheetFrame = {
  /** The back button, the handle and a press beside the sheet close it. */
  isClosable: boolean
  /** A press beside the sheet does nothing, even if it is closable. */
  hasPlainBackdrop?: boolean
  /** The position from which the app behind is fully dimmed. */
  dimmedFrom: number
  title?: string
}

export type SheetProps = SheetSettings & SheetFrame & { children: ReactNode }

export type LiveSheetProps = Omit<SheetProps, 'ref' | 'index' | 'onClose' | 'onDismiss' | 'onBackPress'> & {
  control: SheetControl
  /** The sheet is open, on the screen in front, and under no other sheet. */
  isInReach: boolean
}

export type PageSheetMethods = { snapToIndex(index: number): void }

export type PageSheetProps = {
  ref?: Ref<PageSheetMethods>
  /** The heights between which the sheet moves, lowest first, with the handle. */
  snapPoints: (number | string)[]
  /** On top of the content, and moved with it. */
  handle: ReactNode
  /** Gets the position of the sheet's upper edge, in points from the top of its room. */
  position?: SharedValue<number>
  /** Called when it has come to rest at another of its heights. */
  onChange?: (index: number) => void
  children: ReactNode
}
