// When a form refuses a typed sign, React sets the text anew, and a browser then moves the caret to the end. Phones keep
// its place, counted from the end, and so does this.

let typedLength = 0
let lengthAfterCaret = 0

addEventListener('input', noteCaret, true)
addEventListener('input', keepCaret)

function noteCaret({ target }: Event) {
  if (!(target instanceof HTMLInputElement)) return
  typedLength = target.value.length
  lengthAfterCaret = typedLength - (target.selectionEnd ?? typedLength)
}

function keepCaret({ target }: Event) {
  if (!(target instanceof HTMLInputElement) || lengthAfterCaret === 0) return
  const { length } = target.value
  const caret = length - lengthAfterCaret
  if (length === typedLength - 1) target.setSelectionRange(caret, caret)
}
