import { useEffect, useRef } from 'react'
import type { LayoutChangeEvent, ScrollView, View } from 'react-native'
import { H, V } from '@/ui/scale'

const ROOM_ABOVE = V(12)
/** The height of a part of the day's title and one row of times. */
const FIRST_TIMES = H(100)

const placeOf = (view: View | null) =>
  new Promise<{ top: number; height: number }>(resolve =>
    view?.measureInWindow((_x, top, _width, height) => resolve({ top, height })),
  )

/**
 * Scrolls to the collection that opens, since its times would be out of view below the closed ones. It moves up to the
 * page's edge. On a short phone it moves further, until its first times show.
 */
export function useOpenedInView(currentCollection: number) {
  const page = useRef<ScrollView>(null)
  const pageHeight = useRef(0)
  const content = useRef<View>(null)
  const opened = useRef<View>(null)
  const times = useRef<View>(null)

  useEffect(() => {
    async function showOpened() {
      const [all, collection, slots] = await Promise.all(
        [content.current, opened.current, times.current].map(placeOf),
      )
      const atEdge = collection!.top - all!.top - ROOM_ABOVE
      const withTimes = slots!.top - all!.top + FIRST_TIMES - pageHeight.current
      // An iPhone would scroll on past the end, and stay there.
      const end = Math.max(all!.height - pageHeight.current, 0)
      page.current?.scrollTo({ y: Math.min(Math.max(atEdge, withTimes), end) })
    }
    // The first collection needs the page's top. The same is true if none is open, because all have their slot.
    if (currentCollection > 1 && opened.current) void showOpened()
    else page.current?.scrollTo({ y: 0 })
  }, [currentCollection])

  return {
    page,
    content,
    opened,
    times,
    onPageLayout({ nativeEvent }: LayoutChangeEvent) {
      pageHeight.current = nativeEvent.layout.height
    },
  }
}
