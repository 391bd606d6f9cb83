import type { KeyboardFacility } from './keyboard.types'

const isTextField = (element: EventTarget | null) =>
  element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement

/** A page isn't told of a keyboard: it counts as hidden once no text field has the focus. */
export const keyboard: KeyboardFacility = {
  onHide(listener) {
    function notice({ target, relatedTarget: next }: FocusEvent) {
      if (isTextField(target) && !isTextField(next)) listener()
    }
    // On the way up, so that the field has heard of its own blur first.
    window.addEventListener('focusout', notice)
    return () => window.removeEventListener('focusout', notice)
  },
}
