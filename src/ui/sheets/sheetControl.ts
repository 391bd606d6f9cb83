import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'

/** The orders that owners can give to a sheet through its reference. Positions count from 0; below 0 is closed. */
export type SheetMethods = {
  present(): void
  dismiss(): void
  snapToIndex(index: number): void
  expand(): void
  collapse(): void
  close(): void
  forceClose(): void
}

/** The drawn sheet. If a position is higher than its highest, it moves to its highest. */
type SheetMover = { moveTo(position: number): void; leave(): void }

/** "resting" is a closed sheet that keeps its content. */
type SheetStage = 'away' | 'open' | 'closing' | 'resting'

export type SheetControl = SheetMethods & {
  stage(): SheetStage
  subscribe(listener: () => void): () => void
  /** The sheet is open, or still closing. */
  isUp(): boolean
  /** The position that the last order asks for. */
  position(): number
  /** From now on `present` opens the sheet at this position. */
  presentAt(position: number): void
  /** The sheet has started to move to this position, and follows orders from now on. */
  attach(mover: SheetMover, position: number): void
  detach(): void
  /** The sheet has come to rest in sight. */
  arrived(): void
  /** The sheet is out of sight, or can't be shown. */
  closed(): void
}

/** If the window changes while a sheet closes, the library never reports the end, and the app would stay covered. */
const LONGEST_WAY_OUT_MS = 1_000

type SheetKind = { position: number; startsOpen: boolean; keepsContent: boolean }

/**
 * Takes orders at any time, and follows the last one. The orders can't go straight to the library, for three reasons.
 * The library is loaded late. It ignores orders until it has measured the sheet. And it ignores an order back to a
 * place that the sheet hasn't left yet.
 */
export function createSheetControl(kind: SheetKind): SheetControl {
  const stage = createObservable<SheetStage>(kind.startsOpen ? 'open' : 'away')
  let firstPosition = kind.position
  let position = firstPosition
  let isPositionNew = false
  let mover: SheetMover | undefined
  let motion: 'up' | 'leaving' | 'down' = 'down'
  let wayOut: ReturnType<typeof setTimeout> | undefined

  function move(next: typeof motion) {
    motion = next
    clearTimeout(wayOut)
    if (next === 'leaving') wayOut = setTimeout(closed, LONGEST_WAY_OUT_MS)
  }

  function enter(next: SheetStage) {
    if (stage.current() !== next) stage.set(next)
  }

  function follow() {
    if (!mover || motion === 'leaving') return
    if (stage.current() === 'closing') {
      move('leaving')
      mover.leave()
    } else if (stage.current() === 'open' && isPositionNew) {
      move('up')
      isPositionNew = false
      mover.moveTo(position)
    }
  }

  const followLastOrder = () => void Promise.resolve().then(follow)

  function open(at: number) {
    position = at
    isPositionNew = true
    enter('open')
    followLastOrder()
  }

  function close() {
    if (stage.current() !== 'open') return
    if (motion === 'down') return closed()
    enter('closing')
    followLastOrder()
  }

  function closed() {
    const isWantedAgain = motion === 'leaving' && stage.current() === 'open'
    move('down')
    if (isWantedAgain) followLastOrder()
    else enter(mover && kind.keepsContent ? 'resting' : 'away')
  }

  return {
    stage: stage.current,
    subscribe: stage.subscribe,
    isUp: () => stage.current() === 'open' || stage.current() === 'closing',
    position: () => position,
    presentAt: at => void (firstPosition = at),
    attach(sheet, at) {
      if (mover) return
      mover = sheet
      move('up')
      isPositionNew = at !== position
      follow()
    },
    detach() {
      mover = undefined
      move('down')
      if (stage.current() !== 'open') enter('away')
    },
    arrived() {
      if (motion !== 'leaving') return
      move('up')
      follow()
    },
    closed,
    present: () => void (stage.current() === 'open' || open(firstPosition)),
    snapToIndex: at => (at < 0 ? close() : open(at)),
    expand: () => open(Infinity),
    collapse: () => open(0),
    close,
    dismiss: close,
    forceClose: close,
  }
}

export const useStage = (control: SheetControl) => useSyncExternalStore(control.subscribe, control.stage)
