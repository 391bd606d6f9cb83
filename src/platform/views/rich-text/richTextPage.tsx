'use dom'

import { EditorPage, type EditorPageProps } from './editorPage'

/** On phones a page of its own in a web view, whose properties travel as JSON; in a browser a part of the app's page. */
export default function RichTextPage(props: EditorPageProps) {
  return <EditorPage {...props} />
}
