import type { DOMProps } from 'expo/dom'
import type { ReactElement, Ref } from 'react'
import type { RichTextCommand, RichTextEditorProps } from './richTextEditor.types'

export type PageHandle = {
  run: (command: RichTextCommand) => void
  link: (address: string) => void
  focus: () => void
  blur: () => void
  /** Makes the page call `onReport`. */
  report: () => void
}

export type EditorPageProps = Omit<RichTextEditorProps, 'ref' | 'style' | 'getContent'> & {
  ref?: Ref<PageHandle>
  dom?: DOMProps
  /** The user's text size: 1 is the usual one. */
  textSize: number
  /** A phone's answer takes a moment. */
  getContent: () => string | Promise<string>
  onHeightChange: (height: number) => void
  onReport: (html: string) => void
}

/** The editor's only file is for browsers. On phones it runs in a web view, which is a browser. */
export function EditorPage(props: EditorPageProps): ReactElement
