import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import type { PageHandle } from './editorPage'
import type { RichTextEditorProps } from './richTextEditor.types'
import RichTextPage from './richTextPage'

/** A page whose process has ended doesn't answer. What it last reported then counts. */
const PAGE_ANSWERS_WITHIN_MS = 1_000

export function RichTextEditor({ ref, style, ...props }: RichTextEditorProps) {
  const { getContent } = props
  const page = useRef<PageHandle>(null)
  const waiting = useRef<((html: string) => void)[]>([])
  const [height, setHeight] = useState(0)
  // Android can't use a view again whose process has ended.
  const [processes, setProcesses] = useState(1)

  // On phones the page has no functions before it has loaded, and those it has return nothing.
  useImperativeHandle(ref, () => ({
    run: command => page.current?.run?.(command),
    link: address => page.current?.link?.(address),
    focus: () => page.current?.focus?.(),
    blur: () => page.current?.blur?.(),
    read: () =>
      new Promise(resolve => {
        waiting.current.push(resolve)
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
        onHeightChange={setHeight}
        onReport={html => waiting.current.splice(0).forEach(answer => answer(html))}
        dom={{
          // Only the other view lets an iPhone's keyboard stay while the focus moves here from another field.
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
          onRenderProcessGone: () => setProcesses(count => count + 1),
          containerStyle: StyleSheet.absoluteFill,
        }}
      />
    </View>
  )
}
