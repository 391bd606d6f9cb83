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

/** What the keyboard covers above the room that the safe area keeps. An iPhone's keyboard counts that room in. */
export function useKeyboardRoom(): number {
  const height = useKeyboardHeight()
  const safeRoom = useEdgeInset('bottom')
  return system.os === 'ios' ? Math.max(0, height - safeRoom) : height
}
