import { useEffect, useEffectEvent, useRef } from 'react'
import { View, type CellRendererProps, type LayoutChangeEvent } from 'react-native'
import type { ListMeasuring } from './listMeasuring.types'
import { listScroller } from './listScroller'

// A browser reports a box only when its size changes. If one row pushed another down, the list would keep the old
// place.

function Cell({ onLayout, style, children }: CellRendererProps<unknown>) {
  const view = useRef<View>(null)
  const report = useEffectEvent((y: number, width: number, height: number) =>
    onLayout?.({ nativeEvent: { layout: { x: 0, y, width, height } } } as LayoutChangeEvent),
  )

  useEffect(() => {
    const cell = view.current as unknown as HTMLElement
    const parent = cell.parentElement!
    const isSticky = getComputedStyle(parent).position === 'sticky'
    const observer = new ResizeObserver(() => {
      if (!cell.offsetParent) return
      report(isSticky ? endOfRowBefore(parent) : cell.offsetTop, cell.offsetWidth, cell.offsetHeight)
    })
    observer.observe(cell)
    observer.observe(isSticky ? parent.parentElement! : parent)
    return () => observer.disconnect()
  }, [])

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  )
}

function endOfRowBefore(row: Element): number {
  const before = row.previousElementSibling
  return before instanceof HTMLElement ? before.offsetTop + before.offsetHeight : 0
}

export const listMeasuring: ListMeasuring = { ...listScroller, CellRendererComponent: Cell }
