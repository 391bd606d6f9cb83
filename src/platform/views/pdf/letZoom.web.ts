const LARGEST_SCALE = 5
const DOUBLING_PIXELS = 70
/** If no change follows within this time, the new size is final. */
const REST_MS = 200

/**
 * Lets two fingers, a touchpad or a double click enlarge the content that the element scrolls. Returns the function
 * that stops it.
 */
export function letZoom(scroller: HTMLElement, content: HTMLElement, onRest: (scale: number) => void) {
  let scale = 1
  let rest: ReturnType<typeof setTimeout> | undefined
  let distance = 0

  /** The content under the point stays there. */
  function zoom(factor: number, clientX: number, clientY: number) {
    const { left, top } = scroller.getBoundingClientRect()
    const [x, y] = [clientX - left, clientY - top]
    const next = Math.min(Math.max(scale * factor, 1), LARGEST_SCALE)
    const growth = next / scale
    scale = next
    const [toX, toY] = [(scroller.scrollLeft + x) * growth - x, (scroller.scrollTop + y) * growth - y]
    content.style.width = `${scale * 100}%`
    scroller.scrollTo(toX, toY)
    clearTimeout(rest)
    rest = setTimeout(() => onRest(scale), REST_MS)
  }

  function followFingers(event: TouchEvent) {
    const [one, other] = event.touches
    if (!one || !other) return
    event.preventDefault()
    const before = distance
    distance = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY)
    if (event.type === 'touchstart' || before === 0) return
    zoom(distance / before, (one.clientX + other.clientX) / 2, (one.clientY + other.clientY) / 2)
  }

  // A pinch on a touchpad comes as a wheel with Ctrl.
  function followWheel(event: WheelEvent) {
    if (!event.ctrlKey) return
    event.preventDefault()
    zoom(2 ** (-event.deltaY / DOUBLING_PIXELS), event.clientX, event.clientY)
  }

  const toggle = (event: MouseEvent) => zoom(scale > 1 ? 1 / scale : 2, event.clientX, event.clientY)

  const listening = new AbortController()
  const options = { passive: false, signal: listening.signal }
  scroller.addEventListener('touchstart', followFingers, options)
  scroller.addEventListener('touchmove', followFingers, options)
  scroller.addEventListener('wheel', followWheel, options)
  scroller.addEventListener('dblclick', toggle, options)
  return () => {
    listening.abort()
    clearTimeout(rest)
  }
}
