import { useRef } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native'
import type { CaretLine } from '@/platform/views/rich-text/richTextEditor.types'

const MARGIN = 12

/** Scrolls to the line on which the customer writes. The editor can't do that, since it is as tall as its text. */
export function useCaretInSight() {
  const scroller = useRef<ScrollView>(null)
  const places = useRef({ offset: 0, height: 0, contentHeight: 0, editorTop: 0 })
  const line = useRef<CaretLine>(undefined)

  function show() {
    const { offset, height, contentHeight, editorTop } = places.current
    if (!line.current) return
    const top = editorTop + line.current.top - MARGIN
    const bottom = Math.min(editorTop + line.current.bottom + MARGIN, contentHeight)
    if (top < offset) scroller.current?.scrollTo({ y: Math.max(0, top), animated: false })
    else if (bottom > offset + height) scroller.current?.scrollTo({ y: bottom - height, animated: false })
  }
  function note(changed: Partial<typeof places.current>) {
    Object.assign(places.current, changed)
  }

  return {
    followCaret(moved?: CaretLine) {
      line.current = moved
      show()
    },
    onEditorLayout: ({ nativeEvent }: LayoutChangeEvent) => note({ editorTop: nativeEvent.layout.y }),
    scrollerProps: {
      ref: scroller,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        note({ offset: nativeEvent.contentOffset.y }),
      // Called when the keyboard or the toolbar appears.
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        note({ height: nativeEvent.layout.height })
        show()
      },
      // The page is only now tall enough for a new line.
      onContentSizeChange(_width: number, contentHeight: number) {
        note({ contentHeight })
        show()
      },
    },
  }
}
