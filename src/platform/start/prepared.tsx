import type { PreparedProps } from './prepared.types'

/** Native screens want to be in sight when they are made. */
export const Prepared = ({ isShown, children }: PreparedProps) => (isShown ? children : null)
