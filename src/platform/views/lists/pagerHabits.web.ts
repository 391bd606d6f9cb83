import type { KeyboardEvent } from 'react'
import type { PagerHabits } from './pagerHabits.types'

const STEPS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowLeft: -1 }

const dropClick = (click: Event) => click.stopImmediatePropagation()

export const pagerHabits: PagerHabits = {
  style: { overflowX: 'clip' } as object,
  slideStyle: { willChange: 'transform' } as object,

  dragEnded() {
    // A mouse's click follows its release at once; after a finger's drag there is none.
    addEventListener('click', dropClick, true)
    setTimeout(() => removeEventListener('click', dropClick, true))
  },

  setTabStops(slide, areOn) {
    for (const stop of (slide as unknown as HTMLElement).querySelectorAll<HTMLElement>('[tabindex]'))
      stop.tabIndex = areOn ? 0 : -1
  },

  arrowKeys: step => ({
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const by = STEPS[event.key]
      if (!by) return
      event.preventDefault()
      step(by)
    },
  }),
}
