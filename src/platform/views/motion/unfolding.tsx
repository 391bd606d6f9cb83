import type { UnfoldingProps } from './unfolding.types'

export const Unfolding = ({ isOpen, children }: UnfoldingProps) => (isOpen ? children : null)
