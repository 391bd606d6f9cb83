import type { KeyboardFacility } from './keyboard.types'

const listeners = new Set<() => void>()
let hasLeftField = false
let isPressing = false

const isTextField = (element: EventTarget | null) =>
  element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement

/** The press that ends the typing has to come first, as on a phone: a listener might move the pressed button. */
function tellWhenHidden() {
  if (!hasLeftField || isPressing) return
  hasLeftField = false
  if (!isTextField(document.activeElement)) [...listeners].forEach(listener => listener())
}

function endPress() {
  isPressing = false
  if (hasLeftField) setTimeout(tellWhenHidden)
}

addEventListener('pointerdown', () => (isPressing = true), true)
addEventListener('pointerup', endPress, true)
addEventListener('pointercancel', endPress, true)
addEventListener('focusout', ({ target }) => {
  if (!isTextField(target)) return
  hasLeftField = true
  setTimeout(tellWhenHidden)
})

/** A page doesn't hear of the keyboard. So the keyboard counts as hidden when no text field has the focus. */
export const keyboard: KeyboardFacility = {
  onHide(listener) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  onHeight: () => () => {},
  holdScreen: () => () => {},
}
