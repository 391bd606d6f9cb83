import type { Accessibility } from './accessibility.types'

export const accessibility: Accessibility = {
  moveFocusTo(view) {
    const target = view as unknown as HTMLElement
    // Waits for the next picture. Otherwise the browser would have to lay out the page one more time.
    requestAnimationFrame(() => {
      // A field in there that already took the focus keeps it.
      if (!target.contains(document.activeElement)) target.focus({ preventScroll: true })
    })
  },
  // Browsers read what appears in an element with the role "alert".
  announce: () => {},
  prefersSolidColors: async () => matchMedia('(prefers-reduced-transparency: reduce)').matches,
  prefersReducedMotion: async () => matchMedia('(prefers-reduced-motion: reduce)').matches,
}
