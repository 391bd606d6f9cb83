// Runs in the framed page, after its settings and before the app: it makes a mouse do what a finger would.
window.patientSettings.BROWSER_SAFE_AREAS = 'true'

document.head.insertAdjacentHTML(
  'beforeend',
  `<style>
    * { scrollbar-width: none }
    body { -webkit-user-select: none; user-select: none }
    input, textarea, [contenteditable] { -webkit-user-select: text; user-select: text }
  </style>`,
)
addEventListener('dragstart', event => event.preventDefault())

// The left one of the three buttons in the lower bar.
addEventListener('click', ({ target, clientX }) => {
  if (target.matches('.system-bar.lower') && clientX < innerWidth * 0.4) history.back()
})

const LEAST_DRAG = 6

const scrollsSideways = element =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)

// Browsers let a finger drag a row that scrolls sideways, but not a mouse.
addEventListener('pointerdown', down => {
  if (down.pointerType !== 'mouse' || down.button !== 0 || down.target.matches('input, textarea')) return
  const row = down.composedPath().find(element => element instanceof Element && scrollsSideways(element))
  if (!row) return
  const { scrollLeft } = row
  const drag = new AbortController()
  const whileDragging = { signal: drag.signal, capture: true }
  let hasMoved = false

  function follow({ clientX }) {
    hasMoved ||= Math.abs(clientX - down.clientX) > LEAST_DRAG
    if (!hasMoved) return
    // A row of pages would snap back at every step; it snaps when it is let go.
    row.style.scrollSnapType = 'none'
    row.scrollLeft = scrollLeft + down.clientX - clientX
  }

  function letGo() {
    row.style.scrollSnapType = ''
    // The click that ends a drag comes at once, and presses nothing.
    if (hasMoved) addEventListener('click', click => click.stopPropagation(), whileDragging)
    setTimeout(() => drag.abort())
  }

  addEventListener('pointermove', follow, whileDragging)
  addEventListener('pointerup', letGo, whileDragging)
  addEventListener('pointercancel', letGo, whileDragging)
})
