import { useEffect, useState } from 'react'
import { keyboard } from '@/platform/device/input/keyboard/keyboard'
import { system } from '@/platform/device/system'
import { useEdgeInset } from '@/ui/SafeArea'

/** In points; 0 while it is hidden. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0)
  useEffect(() => keyboard.onHeight(setHeight), [])
  return height
}

/**
 * The height that the keyboard covers above the safe area. An iPhone's keyboard includes the safe area in its height.
 */
export function useKeyboardRoom(): number {
  const height = useKeyboardHeight()
  const safeRoom = useEdgeInset('bottom')
  return system.os === 'ios' ? Math.max(0, height - safeRoom) : height
}
