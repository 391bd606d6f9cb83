import { useState } from 'react'

/** Opens a selector's dialog, and tells the owner when it has been hidden. */
export function useSelectorDialog(onClose?: () => void) {
  const [isVisible, setVisible] = useState(false)
  const close = () => {
    setVisible(false)
    onClose?.()
  }
  return { isVisible, open: () => setVisible(true), close }
}
