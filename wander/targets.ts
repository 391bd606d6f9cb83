import type { ElementHandle, Frame, Page } from '@playwright/test'
import { setTimeout as pause } from 'node:timers/promises'

/** An element on the screen that takes a touch, and the middle of that element. */
export type Target = {
  name: string
  isField: boolean
  /** Whether the field is filled in, or one of several answers is chosen. */
  isAnswered: boolean
  x: number
  y: number
}

/** The browser answers for a frame once its page has come, which may be never. */
const LONGEST_LOOK_MS = 3_000

/** All elements that can be pressed or typed into now, in the app and in its web pages. */
export async function findTargets(page: Page): Promise<Target[]> {
  const inFrames = page.frames().map(frame => Promise.race([targetsIn(frame), pause(LONGEST_LOOK_MS, [])]))
  // A frame may disappear while this looks at it.
  const settled = await Promise.allSettled(inFrames)
  return settled.flatMap(each => (each.status === 'fulfilled' ? each.value : []))
}

async function targetsIn(frame: Frame): Promise<Target[]> {
  const corner = await cornerOf(frame)
  if (!corner) return []
  const found = await frame.evaluate(targetsHere)
  return found.map(({ x, y, ...target }) => ({ ...target, x: x + corner.x, y: y + corner.y }))
}

async function cornerOf(frame: Frame) {
  if (!frame.parentFrame()) return { x: 0, y: 0 }
  const owner = (await frame.frameElement()) as ElementHandle<Element>
  const isInFront = await owner.evaluate(element => {
    const { left, top, width, height } = element.getBoundingClientRect()
    return document.elementFromPoint(left + width / 2, top + height / 2) === element
  })
  return isInFront ? await owner.boundingBox() : null
}

function targetsHere() {
  const PRESSABLE =
    'a[href], button, input, textarea, [contenteditable=true], [tabindex="0"], [role=button], [role=tab], [role=radio], [role=checkbox], [role=menuitem]'
  return [...document.querySelectorAll(PRESSABLE)].flatMap(element => {
    const { left, top, right, bottom } = element.getBoundingClientRect()
    const [from, to] = [Math.max(left, 0), Math.min(right, innerWidth)]
    const [upper, lower] = [Math.max(top, 0), Math.min(bottom, innerHeight)]
    if (to - from < 4 || lower - upper < 4 || element.getAttribute('aria-disabled') === 'true') return []
    const [x, y] = [(from + to) / 2, (upper + lower) / 2]
    if (!element.contains(document.elementFromPoint(x, y))) return []
    const name =
      element.getAttribute('aria-label') ?? element.getAttribute('placeholder') ?? element.textContent ?? ''
    const isField =
      element.matches('textarea, [contenteditable=true]') ||
      (element.matches('input') && !element.matches('[type=radio], [type=checkbox], [type=file]'))
    const isAnswered = isField
      ? Boolean('value' in element ? element.value : element.textContent)
      : Boolean((element.closest('[role=radiogroup]') ?? element).querySelector('[aria-checked=true]')) ||
        element.matches('[aria-checked=true], [aria-selected=true]')
    return { name: name.trim().slice(0, 60), isField, isAnswered, x, y }
  })
}
