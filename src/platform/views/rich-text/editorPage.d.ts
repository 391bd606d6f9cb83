import type { DOMProps } from 'expo/dom'
import type { ReactElement, Ref } from 'react'
import type { RichTextCommand, RichTextEditorProps } from './richTextEditor.types'

export type PageHandle = {
  run: (command: RichTextCommand) => void
  link: (address: string) => void
  focus: () => void
  blur: () => void
  /** Has `onReport` called. */
  report: () => void
}

export type EditorPageProps = Omit<RichTextEditorProps, 'ref' | 'style' | 'getContent'> & {
  ref?: Ref<PageHandle>
  dom?: DOMProps
  /** How many times larger than usual the user wants texts. */
  textSize: number
  /** A phone's answer takes a moment. */
  getContent: () => string | Promise<string>
  onHeightChange: (height: number) => void
  onReport: (html: string) => void
}

/** Its file is only for browsers: on phones it runs in a web view, which is one. */
export function EditorPage(props: EditorPageProps): ReactElement
