import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'

/** What owners tell a sheet through its reference. Positions count from 0; below 0 is closed. */
export type SheetMethods = {
  present(): void
  dismiss(): void
  snapToIndex(index: number): void
  expand(): void
  collapse(): void
  close(): void
  forceClose(): void
}

/** The sheet that is drawn. A position beyond its highest means the highest. */
type SheetMover = { moveTo(position: number): void; leave(): void }

/** "resting" is a closed sheet whose content stays as it was left. */
type SheetStage = 'away' | 'open' | 'closing' | 'resting'

export type SheetControl = SheetMethods & {
  stage(): SheetStage
  subscribe(listener: () => void): () => void
  /** Open, or still on its way out. */
  isUp(): boolean
  /** The position that the last order asks for. */
  position(): number
  /** Where `present` opens it from now on. */
  presentAt(position: number): void
  /** The sheet has set out for this position, and from now on follows the orders. */
  attach(mover: SheetMover, position: number): void
  detach(): void
  /** The sheet has come to rest in sight. */
  arrived(): void
  /** The sheet is out of sight, or can't be shown. */
  closed(): void
}

/** The library never reports the end of a way out during which the window changed, and the app would stay covered. */
const LONGEST_WAY_OUT_MS = 1_000

type SheetKind = { position: number; startsOpen: boolean; keepsContent: boolean }

/**
 * Takes orders at any time, and the last one holds. The library can't be given them as they come: it is loaded late,
 * and it drops an order both before it has measured the sheet and when the sheet has not yet left the place to which
 * the order sends it back.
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
