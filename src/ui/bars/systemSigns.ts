import { systemBars } from '@/platform/views/systemBars'
import type { SignColor } from '@/platform/views/systemBars.types'

/** From back to front. */
const LAYERS = ['screen', 'sheet', 'window'] as const
type Layer = (typeof LAYERS)[number]

/**
 * The colour of the phone's clock, or of its buttons. Screens, sheets and windows ask for one. The last request of the
 * front layer counts, and without any the colour is dark. A new screen may ask before the old one has taken back its
 * request.
 */
function createSigns(setColor: (color: SignColor) => void) {
  const asked: Record<Layer, { color: SignColor }[]> = { screen: [], sheet: [], window: [] }
  let shown: SignColor | undefined

  function show() {
    const color = LAYERS.flatMap(layer => asked[layer]).at(-1)?.color ?? 'dark'
    if (color !== shown) setColor(color)
    shown = color
  }

  /** Returns the function that takes the request back. */
  function ask(color: SignColor, layer: Layer) {
    const request = { color }
    asked[layer].push(request)
    show()
    return () => {
      asked[layer] = asked[layer].filter(other => other !== request)
      show()
    }
  }
  return { show, ask }
}

const clock = createSigns(color => systemBars.setClock(color))
const buttons = createSigns(color => systemBars.setButtons(color))

export const askForClock = clock.ask
export const askForButtons = buttons.ask

/**
 * The app starts with dark signs. But an update over the air restarts only the script, so the signs may still be light.
 */
export function showSystemSigns() {
  clock.show()
  buttons.show()
}
