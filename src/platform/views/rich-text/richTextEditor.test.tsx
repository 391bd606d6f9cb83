/*
 * Plays the page's side of Expo's DOM bridge by hand around a mocked web view. `start` announces
 * the functions that the page offers, `report` sends its HTML, and each script that the app
 * injects lands in the list of the view that received it. The test ends the first view's process
 * and checks that the second view takes over both jobs, obeying commands and reporting the text.
 */
import { act, renderAsync, screen } from '@testing-library/react-native'
import { createRef, useImperativeHandle, useState, type Ref } from 'react'
import { system } from '@/platform/device/system'
import { RichTextEditor } from './richTextEditor'
import type { RichTextHandle } from './richTextEditor.types'

/** The scripts that each view was told to run, one list for each view. */
const mockScripts: string[][] = []
type ViewProps = Record<'onMessage' | 'onRenderProcessGone', (event: object) => void>
function MockView({ ref }: ViewProps & { ref?: Ref<object> }) {
  const [scripts] = useState<string[]>([])
  useImperativeHandle(ref, () => {
    // The handle is made once for each mounted view, because `scripts` keeps its identity. The
    // index in `mockScripts` is therefore the order of mounting: 0 for the first page, 1 for its
    // replacement.
    mockScripts.push(scripts)
    return { injectJavaScript: (script: string) => scripts.push(script) }
  }, [scripts])
  return null
}
jest.mock('@expo/dom-webview', () => ({ WebView: (props: ViewProps) => <MockView {...props} /> }))
jest.mock('react-native/Libraries/Core/Devtools/getDevServer', () => ({
  default: () => ({ url: 'http://page.test' }),
}))

const view = () => screen.UNSAFE_getByType(MockView).props as ViewProps
const hear = (type: string, data: unknown) =>
  act(async () => view().onMessage({ nativeEvent: { data: JSON.stringify({ type, data }) } }))
const start = () => hear('$$register_dom_imperative_handle_props', ['run', 'report'])
const report = (html: string) => hear('$$native_action', { uid: '1', actionId: 'onReport', args: [html] })

test('on Android the page that replaces one whose process has ended obeys, and the text is read from it', async () => {
  jest.replaceProperty(system, 'os', 'android')
  const editor = createRef<RichTextHandle>()
  await renderAsync(
    <RichTextEditor
      ref={editor}
      accessibilityLabel="Note"
      placeholder="Start writing..."
      colors={{ text: 'black', placeholder: 'grey', link: 'green' }}
      getContent={() => '<p>As last told</p>'}
      onChange={() => {}}
    />,
  )
  await start()
  // The editor drops the old handle and mounts a new view under another key. Until that one starts
  // there is no `report` to call, so `read` resolves from `getContent` when its time limit has
  // passed.
  await act(async () => view().onRenderProcessGone({}))
  // The new one hasn't started yet.
  await expect(editor.current!.read()).resolves.toBe('<p>As last told</p>')

  await start()
  editor.current!.run('bold')
  expect(mockScripts).toHaveLength(2)
  expect(mockScripts[1]).toContain('window._domRefProxy.run("bold")')
  // The question has to come before the report: only `read` sets the resolver that `onReport`
  // calls.
  const reading = editor.current!.read()
  await report('<p>With the last keystroke</p>')
  await expect(reading).resolves.toBe('<p>With the last keystroke</p>')
})
