import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type RichTextFormat = 'bold' | 'italic' | 'underline' | 'bulletList'

/** Formats are switched on or off for the selected text, or for what is typed next; the others move list items. */
export type RichTextCommand = RichTextFormat | 'indent' | 'outdent'

/** The formats and the link of the selected text. */
export type RichTextState = {
  formats: RichTextFormat[]
  canIndent: boolean
  canOutdent: boolean
  /** The address of the link that it is in. */
  link?: string
}

/** The line with the caret, in points from the editor's upper edge. */
export type CaretLine = { top: number; bottom: number }

export type RichTextHandle = {
  run(command: RichTextCommand): void
  /**
   * Links the selected text. If nothing is selected, it writes the address itself. An empty address removes the link.
   */
  link(address: string): void
  focus(): void
  /** Hides the keyboard, too. */
  blur(): void
  /** The HTML as it is now, with the last keystroke. */
  read(): Promise<string>
}

/**
 * Edits formatted text, which is kept as HTML. Nothing in it is run, and its links don't open here. The editor is as
 * tall as its text and never scrolls by itself.
 */
export type RichTextEditorProps = {
  ref?: Ref<RichTextHandle>
  accessibilityLabel: string
  placeholder: string
  colors: { text: string; placeholder: string; link: string }
  /**
   * Called for the HTML when the editor starts. It is called again if the system has ended the editor, so return the
   * last HTML that it reported.
   */
  getContent: () => string
  /** The whole HTML after each change. */
  onChange: (html: string) => void
  onStateChange?: (state: RichTextState) => void
  /** As the caret moves; undefined once the editor has lost the focus. */
  onCaretMove?: (line?: CaretLine) => void
  style?: StyleProp<ViewStyle>
}
