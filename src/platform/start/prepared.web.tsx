import { Activity } from 'react'
import type { PreparedProps } from './prepared.types'

/** Drawn in small slices. Its effects wait until it shows, and so do the requests and events in them. */
export const Prepared = ({ isShown, children }: PreparedProps) => (
  <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
)
