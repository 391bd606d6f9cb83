import { useRef } from 'react'
import { Dimensions, View, type ViewProps } from 'react-native'

type Rect = { rectTop: number; rectBottom: number; rectWidth: number }

/** Whether the whole box lies between the window's upper and lower edge. */
export const isInViewPort = (
  { rectTop, rectBottom, rectWidth }: Rect,
  window: { width: number; height: number },
) =>
  rectBottom !== 0 &&
  rectTop >= 0 &&
  rectBottom <= window.height &&
  rectWidth > 0 &&
  rectWidth <= window.width

/** Checks on each layout whether it is in the window, and reports changes. */
export function InViewPort({ onChange, ...others }: ViewProps & { onChange: (isVisible: boolean) => void }) {
  const view = useRef<View>(null)
  const lastValue = useRef<boolean>(undefined)

  function test() {
    view.current?.measureInWindow((_x, rectTop, rectWidth, height) => {
      const isVisible = isInViewPort(
        { rectTop, rectBottom: rectTop + height, rectWidth },
        Dimensions.get('window'),
      )
      if (isVisible === lastValue.current) return
      lastValue.current = isVisible
      onChange(isVisible)
    })
  }

  return <View {...others} ref={view} collapsable={false} onLayout={test} />
}
