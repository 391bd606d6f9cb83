import { useEffect, useState } from 'react'
import type * as LiveSheets from '@/ui/sheets/LiveSheet'

type SheetLibrary = typeof LiveSheets

let loaded: SheetLibrary | undefined

/** The library that moves sheets is large: it comes when the first sheet opens, or ahead of it in a quiet moment. */
export async function loadSheets(): Promise<SheetLibrary> {
  loaded ??= await import('@/ui/sheets/LiveSheet')
  return loaded
}

export const areSheetsLoaded = () => loaded !== undefined

/** For what stands inside a sheet, and so is drawn only once the library is there. */
export function loadedSheets(): SheetLibrary {
  if (!loaded) throw new Error('This component stands only inside a sheet.')
  return loaded
}

export function useSheetLibrary(isWanted: boolean, onFailure: () => void): SheetLibrary | undefined {
  const [library, setLibrary] = useState(loaded)
  const isMissing = isWanted && !library
  useEffect(() => {
    if (!isMissing) return
    let isWaiting = true
    loadSheets().then(
      sheets => isWaiting && setLibrary(sheets),
      () => isWaiting && onFailure(),
    )
    return () => {
      isWaiting = false
    }
  }, [isMissing, onFailure])
  return library
}
