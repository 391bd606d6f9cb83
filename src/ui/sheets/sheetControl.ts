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
  /** Closes it even while the finger or the keyboard holds it. */
  forceClose(): void
}

type SheetMover = Omit<SheetMethods, 'present' | 'dismiss'>

/** "resting" is a closed sheet whose content stays as it was left. */
type SheetStage = 'away' | 'open' | 'resting'

export type SheetControl = SheetMethods & {
  stage(): SheetStage
  subscribe(listener: () => void): () => void
  /** From now on the sheet itself follows the orders. */
  attach(mover: SheetMover): void
  detach(): void
  /** The sheet has closed, or could not open. */
  closed(): void
}

/**
 * Takes orders at any time. The sheet can follow them only once its library has been loaded and has measured the
 * content: until then an opening is remembered, and a closing means that nothing opens.
 */
export function createSheetControl({
  index,
  startsOpen,
}: {
  index: number
  startsOpen: boolean
}): SheetControl {
  const stage = createObservable<SheetStage>(startsOpen ? 'open' : 'away')
  let mover: SheetMover | undefined
  let firstOrder: ((mover: SheetMover) => void) | undefined

  function enter(next: SheetStage) {
    if (stage.current() !== next) stage.set(next)
  }

  function open(order?: (mover: SheetMover) => void) {
    if (mover) (order ?? (sheet => sheet.snapToIndex(index)))(mover)
    else firstOrder = order
    enter('open')
  }

  function closed() {
    firstOrder = undefined
    enter(mover ? 'resting' : 'away')
  }

  const close = () => (mover ? mover.close() : closed())

  return {
    stage: stage.current,
    subscribe: stage.subscribe,
    attach(sheet) {
      if (mover) return
      mover = sheet
      firstOrder?.(sheet)
      firstOrder = undefined
    },
    detach() {
      mover = undefined
      if (stage.current() === 'resting') enter('away')
    },
    closed,
    present: () => open(),
    snapToIndex: at => (at < 0 ? close() : open(sheet => sheet.snapToIndex(at))),
    expand: () => open(sheet => sheet.expand()),
    collapse: () => open(sheet => sheet.collapse()),
    close,
    dismiss: close,
    forceClose: () => (mover ? mover.forceClose() : closed()),
  }
}

export const useStage = (control: SheetControl) => useSyncExternalStore(control.subscribe, control.stage)
