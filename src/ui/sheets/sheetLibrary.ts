import { useEffect, useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'
import { whileWanted } from '@/core/whileWanted'
import type * as LiveSheets from '@/ui/sheets/live/LiveSheet'

type SheetLibrary = typeof LiveSheets

const library = createObservable<SheetLibrary | undefined>(undefined)

/** The library that moves sheets is large: it comes when the first sheet opens, or ahead of it in a quiet moment. */
export async function loadSheets(): Promise<void> {
  if (!library.current()) library.set(await import('@/ui/sheets/live/LiveSheet'))
}

const useLoadedSheets = () => useSyncExternalStore(library.subscribe, library.current)

export const useAreSheetsLoaded = () => useLoadedSheets() !== undefined

/** For components inside a sheet: they are drawn only after the library has been loaded. */
export function loadedSheets(): SheetLibrary {
  const loaded = library.current()
  if (!loaded) throw new Error('This component stands only inside a sheet.')
  return loaded
}

export function useSheetLibrary(isWanted: boolean, onFailure: () => void): SheetLibrary | undefined {
  const loaded = useLoadedSheets()
  const isMissing = isWanted && !loaded
  useEffect(() => {
    if (!isMissing) return
    return whileWanted(loadSheets(), () => {}, onFailure)
  }, [isMissing, onFailure])
  return loaded
}
