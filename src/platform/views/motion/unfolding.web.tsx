import { useState } from 'react'
import type { UnfoldingProps } from './unfolding.types'

/** A grid's row can grow from nothing to its content's height, and nobody has to measure that height. */
export function Unfolding({ isOpen, children }: UnfoldingProps) {
  const [isDrawn, setIsDrawn] = useState(isOpen)
  if (isOpen && !isDrawn) setIsDrawn(true)
  return (
    <div
      aria-hidden={!isOpen}
      onTransitionEnd={event => event.target === event.currentTarget && setIsDrawn(isOpen)}
      style={{
        display: 'grid',
        gridTemplateRows: isOpen ? '1fr' : '0fr',
        transition: 'grid-template-rows 400ms ease-in-out',
      }}
    >
      <div style={{ overflow: 'hidden' }}>{isDrawn && children}</div>
    </div>
  )
}
