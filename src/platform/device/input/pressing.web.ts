import type { KeyboardEvent } from 'react'
import { Keyboard, type Insets } from 'react-native'
import type { DismissKeyboardOnDrag, KeepFieldFocused, PressingProps } from './pressing.types'

export const pressingProps: PressingProps = ({ hitSlop, 'aria-disabled': isDisabled }) => ({
  onKeyDown: pressByKey,
  // react-native-web sets the newer name to the value of `disabled`. The press would then go to the view around the
  // button.
  accessibilityDisabled: isDisabled,
  ...(hitSlop && { dataSet: { hitSlop: JSON.stringify(hitSlop) } }),
})

/** In a browser "on-drag" would take the focus from the field at any scroll, also when the app scrolls. */
export const dismissKeyboardOnDrag: DismissKeyboardOnDrag = { onTouchMove: () => Keyboard.dismiss() }

export const keepFieldFocused: KeepFieldFocused = { onMouseDown: (press: Event) => press.preventDefault() }

/** react-native-web handles Enter for everything but links, and Space for buttons alone. */
const MISSING_KEYS: Record<string, string> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
}

function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { currentTarget: element, target, key, repeat } = event
  if (target !== element || key !== MISSING_KEYS[element.role ?? '']) return
  event.preventDefault()
  if (!repeat) element.click()
}

type Point = { x: number; y: number }

/**
 * A press just beside an element with a `hitSlop` goes to that element, unless it hit another button. A wider element
 * would lie over its neighbours and take their presses.
 */
function pressWhatIsNear(click: MouseEvent) {
  const isByPointer = click.detail > 0
  if (!isByPointer || !(click.target instanceof Element)) return
  const hit = click.target.closest('[tabindex="0"], button, input, textarea') ?? document
  const [nearest] = [...hit.querySelectorAll<HTMLElement>('[data-hit-slop]')]
    .map(element => ({ element, distance: distanceWithinSlop(element, click) }))
    .filter(({ distance }) => distance < Infinity)
    .sort((one, other) => one.distance - other.distance)
  if (!nearest) return
  click.stopPropagation()
  nearest.element.click()
}

/** Infinity if the point is outside the slop, or if the element is covered or scrolled away there. */
function distanceWithinSlop(element: HTMLElement, { x, y }: Point): number {
  const slop: Insets | number = JSON.parse(element.dataset.hitSlop!)
  const reach = (side: keyof Insets) => (typeof slop === 'number' ? slop : (slop[side] ?? 0))
  const { left, right, top, bottom, width, height } = element.getBoundingClientRect()
  if (x < left - reach('left') || x > right + reach('right')) return Infinity
  if (y < top - reach('top') || y > bottom + reach('bottom')) return Infinity

  // This far inside, even a round corner belongs to the element.
  const margin = Math.min(width, height) / 4
  const inside = (at: number, from: number, to: number) => Math.min(Math.max(at, from + margin), to - margin)
  const uppermost = document.elementFromPoint(inside(x, left, right), inside(y, top, bottom))
  if (!element.contains(uppermost)) return Infinity
  return Math.hypot(Math.max(left - x, x - right, 0), Math.max(top - y, y - bottom, 0))
}

addEventListener('click', pressWhatIsNear, true)
