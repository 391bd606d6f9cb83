import { Activity } from 'react'
import type { PreparedProps } from './prepared.types'

/** Drawn in small slices; effects, and with them requests and events, wait until it shows. */
export const Prepared = ({ isShown, children }: PreparedProps) => (
  <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
)
