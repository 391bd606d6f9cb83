import { useEffect, useRef } from 'react'
import { FlatList } from 'react-native'
import type { DockedHeaderListProps } from './dockedHeaderList.types'

/** A browser can only make a header stick. The line to which it sticks is moved out of the list and back. */
export function DockedHeaderList<Item>(props: DockedHeaderListProps<Item>) {
  const list = useRef<FlatList<Item>>(null)

  useEffect(() => {
    const scroller = list.current?.getScrollableNode() as HTMLElement
    let lastOffset = scroller.scrollTop
    let hidden = 0
    function follow() {
      const header = scroller.firstElementChild?.firstElementChild as HTMLElement
      const offset = Math.max(scroller.scrollTop, 0)
      hidden = Math.min(Math.max(hidden + offset - lastOffset, 0), header.offsetHeight)
      lastOffset = offset
      header.style.top = `${-hidden}px`
    }
    scroller.addEventListener('scroll', follow, { passive: true })
    return () => scroller.removeEventListener('scroll', follow)
  }, [])

  return <FlatList {...props} ref={list} stickyHeaderIndices={[0]} />
}
