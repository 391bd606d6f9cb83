import type { Dispatch, SetStateAction } from 'react'

type VisualizeButtonProps = {
  isOn: boolean
  setIsOn: Dispatch<SetStateAction<boolean>>
}

/** Switches the built-in sample on and off. */
export const VisualizeButton = (_: VisualizeButtonProps) => null
