import type { Map as LeafletMap } from 'leaflet'

type MoveListeners = {
  onTouchStart(): void
  onTouchEnd(): void
  onGestureStart(): void
  onRest(isGesture: boolean): void
}

/** If turns of the wheel or presses of a key follow each other faster than this, they are one gesture. */
const REST_MS = 150

/** The library reports all moves alike. This tells them apart: a move that we didn't start is the customer's. */
export function watchMoves(map: LeafletMap, listeners: MoveListeners) {
  const fingers = new Set<number>()
  let mover: 'customer' | 'map' | undefined
  let isMoving = false
  let isOwnCall = false
  let isZoomPlaying = false
  let waitingMove: (() => void) | undefined
  let restTimer: ReturnType<typeof setTimeout> | undefined

  function awaitRest() {
    clearTimeout(restTimer)
    restTimer = setTimeout(() => {
      if (!mover || isMoving || fingers.size > 0) return
      const isGesture = mover === 'customer'
      mover = undefined
      listeners.onRest(isGesture)
    }, REST_MS)
  }

  function moveItself(move: () => void) {
    if (mover === 'customer' && fingers.size > 0) return
    // If a zoom is still playing, its end would undo the move.
    if (isZoomPlaying) return void (waitingMove = move)
    mover = 'map'
    isOwnCall = true
    move()
    isOwnCall = false
  }

  map.on('movestart', () => {
    isMoving = true
    if (isOwnCall || mover === 'customer') return
    mover = 'customer'
    listeners.onGestureStart()
  })
  map.on('zoomanim', () => (isZoomPlaying = true))
  map.on('moveend', () => {
    const move = waitingMove
    waitingMove = undefined
    isMoving = isZoomPlaying = false
    awaitRest()
    if (move) moveItself(move)
  })

  function putDown({ pointerId, button }: PointerEvent) {
    if (button !== 0) return
    fingers.add(pointerId)
    if (fingers.size === 1) listeners.onTouchStart()
  }
  function lift({ pointerId }: PointerEvent) {
    if (!fingers.delete(pointerId) || fingers.size > 0) return
    listeners.onTouchEnd()
    awaitRest()
  }
  const watching = new AbortController()
  const options = { capture: true, signal: watching.signal }
  map.getContainer().addEventListener('pointerdown', putDown, options)
  window.addEventListener('pointerup', lift, options)
  window.addEventListener('pointercancel', lift, options)

  return {
    moveItself,
    /** Keeps the centre. The library would report the end of a move here, even if a real one is still going on. */
    resize() {
      const wasMoving = isMoving
      map.invalidateSize()
      isMoving = wasMoving
    },
    stop() {
      watching.abort()
      clearTimeout(restTimer)
      map.off('movestart zoomanim moveend')
    },
  }
}
