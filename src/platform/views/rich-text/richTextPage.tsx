'use dom'

import { EditorPage, type EditorPageProps } from './editorPage'

/**
 * On phones this is a page of its own in a web view, and its properties travel as JSON. In a browser it is a part of
 * the app's page.
 */
export default function RichTextPage(props: EditorPageProps) {
  return <EditorPage {...props} />
}
