/*
 * Puts a view out of reach with the browser's `inert` attribute, and gives the focus back to the
 * field that had it.
 */
import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { UnreachableProps } from './unreachable.types'

export function Unreachable({ when, keepsKeyboard: _always, ref, ...others }: UnreachableProps) {
  const view = useRef<View>(null)
  useImperativeHandle(ref, () => view.current as View)
  const focused = useRef<Element | null>(null)
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement
    // This is read before `inert` is set, because an inert element loses the focus and
    // `activeElement` would then be the body.
    if (when) focused.current = document.activeElement
    element.inert = when
    // The focus returns to where it was.
    if (!when && focused.current instanceof HTMLElement && element.contains(focused.current))
      focused.current.focus({ preventScroll: true })
  }, [when])
  return <View {...others} ref={view} />
}
