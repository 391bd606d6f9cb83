import { systemBars } from '@/platform/views/systemBars'
import type { SignColor } from '@/platform/views/systemBars.types'

/** From back to front. */
const LAYERS = ['screen', 'sheet', 'window'] as const
type Layer = (typeof LAYERS)[number]

/**
 * The colour of the phone's clock, or of its buttons: the one asked for last in the layer furthest to the front, and
 * dark when nobody asks. The next screen may ask before the last one has let go.
 */
function createSigns(setColor: (color: SignColor) => void) {
  const asked: Record<Layer, { color: SignColor }[]> = { screen: [], sheet: [], window: [] }
  let shown: SignColor | undefined

  function show() {
    const color = LAYERS.flatMap(layer => asked[layer]).at(-1)?.color ?? 'dark'
    if (color !== shown) setColor(color)
    shown = color
  }

  /** Gives the function that takes the request back. */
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

/** The app starts with dark signs; but an update restarts only the script, perhaps on a dark screen with light ones. */
export function showSystemSigns() {
  clock.show()
  buttons.show()
}
