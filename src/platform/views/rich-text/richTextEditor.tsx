import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import type { PageHandle } from './editorPage'
import type { RichTextEditorProps } from './richTextEditor.types'
import RichTextPage from './richTextPage'

/** If the page's process has ended, the page doesn't answer. Its last report then counts. */
const PAGE_ANSWERS_WITHIN_MS = 1_000

export function RichTextEditor({ ref, style, ...props }: RichTextEditorProps) {
  const { getContent } = props
  const page = useRef<PageHandle>(null)
  const answer = useRef<(html: string) => void>(undefined)
  const [height, setHeight] = useState(0)
  // Android can't use a view again after its process has ended.
  const [processes, setProcesses] = useState(1)

  // On phones the page's functions exist only once it has loaded, and they return nothing.
  useImperativeHandle(ref, () => ({
    run: command => page.current?.run?.(command),
    link: address => page.current?.link?.(address),
    focus: () => page.current?.focus?.(),
    blur: () => page.current?.blur?.(),
    read: () =>
      new Promise(resolve => {
        answer.current = resolve
        page.current?.report?.()
        setTimeout(() => resolve(getContent()), PAGE_ANSWERS_WITHIN_MS)
      }),
  }))

  return (
    <View style={[style, { minHeight: height }]}>
      <RichTextPage
        key={processes}
        ref={page}
        {...props}
        textSize={system.fontScale}
        onHeightChange={setHeight}
        onReport={html => answer.current?.(html)}
        dom={{
          // On an iPhone only the other view lets the keyboard stay while the focus moves here from another field.
          useExpoDOMWebView: system.os === 'android',
          keyboardDisplayRequiresUserAction: false,
          hideKeyboardAccessoryView: true,
          scrollEnabled: false,
          // Fingers on the text scroll the screen around it.
          nestedScrollEnabled: false,
          contentInsetAdjustmentBehavior: 'never',
          automaticallyAdjustContentInsets: false,
          allowsLinkPreview: false,
          onShouldStartLoadWithRequest: ({ navigationType }) => navigationType !== 'click',
          onRenderProcessGone() {
            // The new page sets its functions only if the old page has left none.
            page.current = null
            setProcesses(processes + 1)
          },
          containerStyle: StyleSheet.absoluteFill,
        }}
      />
    </View>
  )
}
