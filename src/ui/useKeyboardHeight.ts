import { useEffect, useState } from 'react'
import { keyboard } from '@/platform/device/input/keyboard/keyboard'

/** In points; 0 while it is hidden. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0)
  useEffect(() => keyboard.onHeight(setHeight), [])
  return height
}
