import type { OnWheelZoom } from './wheel.types'

/** The wheel turns this far to double the size. A pinch on a touchpad comes as a wheel with Ctrl, in smaller steps. */
const DOUBLING_PIXELS = { wheel: 300, touchpad: 70 }

export const onWheelZoom: OnWheelZoom = (view, listener, isWheelFree) => {
  const element = view as unknown as HTMLElement
  const tell = (event: WheelEvent) => {
    if (!event.ctrlKey && isWheelFree()) return
    event.preventDefault()
    const { left, top } = element.getBoundingClientRect()
    const doublings = -event.deltaY / DOUBLING_PIXELS[event.ctrlKey ? 'touchpad' : 'wheel']
    listener(2 ** doublings, { x: event.clientX - left, y: event.clientY - top })
  }
  element.addEventListener('wheel', tell, { passive: false })
  return () => element.removeEventListener('wheel', tell)
}
