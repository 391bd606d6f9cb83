import { lazyComponent } from '@/ui/loading/lazyComponent'
import type { PageSheetProps } from '@/ui/sheets/sheet.types'
import { loadedSheets, loadSheets } from '@/ui/sheets/sheetLibrary'

/**
 * A sheet that is a part of its page: it fills the view around it, never closes, and leaves what it doesn't cover
 * within reach. All others are dialogs.
 */
export const PageSheet = lazyComponent<PageSheetProps>(async () => {
  await loadSheets()
  return loadedSheets().LivePageSheet
})
