import type { NavigationContext } from '@react-navigation/native'
import type { ContextType, ReactNode } from 'react'
import { createObservable } from '@/core/observable'
import type { SheetControl } from '@/ui/sheets/sheetControl'

export type PiledSheet = {
  id: string
  control: SheetControl
  /** None for a sheet that belongs to the whole app. */
  screen: ContextType<typeof NavigationContext>
  content: (isInReach: boolean) => ReactNode
}

export type SheetLayer = PiledSheet & { isShown: boolean }

export type SheetPile = ReturnType<typeof createSheetPile>

/** An open sheet is hidden while another screen is in front of its own. A closing sheet shows until it has gone. */
const isShown = ({ control, screen }: PiledSheet) =>
  control.stage() === 'closing' || (control.stage() === 'open' && (screen?.isFocused() ?? true))

/** The sheets that are drawn, the one that was opened last on top. */
export function createSheetPile() {
  const layers = createObservable<SheetLayer[]>([])
  const sheets = new Map<string, PiledSheet>()
  const watches = new Map<string, ((() => void) | undefined)[]>()

  const publish = () => layers.set([...sheets.values()].map(sheet => ({ ...sheet, isShown: isShown(sheet) })))

  function remove(id: string) {
    watches.get(id)?.forEach(end => end?.())
    watches.delete(id)
    if (sheets.delete(id)) publish()
  }

  function followStage(id: string) {
    const sheet = sheets.get(id)
    if (!sheet || sheet.control.stage() === 'away') return remove(id)
    if (sheet.control.stage() === 'open') {
      sheets.delete(id)
      sheets.set(id, sheet)
    }
    publish()
  }

  /** Adds a sheet, or gives it new content. */
  function put(sheet: PiledSheet) {
    const { id, control, screen } = sheet
    if (control.stage() === 'away') return
    if (!sheets.has(id))
      watches.set(id, [
        control.subscribe(() => followStage(id)),
        screen?.addListener('focus', publish),
        screen?.addListener('blur', publish),
      ])
    sheets.set(id, sheet)
    publish()
  }

  return { current: layers.current, subscribe: layers.subscribe, put, remove }
}
