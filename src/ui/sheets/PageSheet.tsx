import { lazyComponent } from '@/ui/loading/lazyComponent'
import type { PageSheetProps } from '@/ui/sheets/sheet.types'
import { loadedSheets, loadSheets } from '@/ui/sheets/sheetLibrary'

/**
 * A sheet that is a part of its page. It fills the view around it and never closes, and customers can still use the
 * rest of the page. All other sheets are dialogs.
 */
export const PageSheet = lazyComponent<PageSheetProps>(async () => {
  await loadSheets()
  return loadedSheets().LivePageSheet
})
