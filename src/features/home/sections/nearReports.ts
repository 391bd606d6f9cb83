import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { createObservable } from '@/core/observable'
import type { SectionHandle, ViewedRow } from '@/features/product-sections/frame/sectionProps'

export type NearReports = ReturnType<typeof createNearReports>

/**
 * Tells the sections of a page, and analytics, which row the customer has reached. It lives outside React, so that a
 * report draws only the changed parts again.
 */
export function createNearReports(pageName: string) {
  const sectionHandles = new Map<SectionConfig['id'], SectionHandle>()
  const viewedIndex = createObservable(0)
  const rowsInSight = createObservable<ViewedRow[]>([])
  let viewedRow: ViewedRow | undefined
  let toldRow: ViewedRow | undefined

  function tellSections(row?: ViewedRow) {
    toldRow = row
    sectionHandles.forEach(handle => handle.setRecentViewItem(row))
  }

  return {
    viewedIndex,
    rowsInSight,

    fileHandle(id: SectionConfig['id'], handle: SectionHandle | null) {
      if (!handle) return void sectionHandles.delete(id)
      sectionHandles.set(id, handle)
      // A section that is drawn after the last report would otherwise wait until the customer scrolls.
      if (toldRow) handle.setRecentViewItem(toldRow)
    },

    reportViewable({ viewableItems }: { viewableItems: ViewedRow[] }) {
      rowsInSight.set(viewableItems)
      viewedRow = lowestOf(viewableItems)
      viewedIndex.set(viewedRow?.index ?? 0)
      if (viewedRow?.item) sendSectionView(pageName, viewedRow.item)
      tellSections(viewedRow)
    },

    /** Called for each new layout. If the page is scrolled, the sections in view must go on loading. */
    reportFirstView(first: SectionConfig | undefined) {
      if (first) sendSectionView(pageName, first)
      tellSections(viewedRow ?? { item: first, index: 0, isViewable: true, key: first?.id?.toString() })
    },
  }
}

const lowestOf = ([first, ...others]: ViewedRow[]) =>
  first && others.reduce((pick, row) => ((row.index ?? -1) > (pick.index ?? Infinity) ? row : pick), first)

function sendSectionView(pageName: string, { key, data }: SectionConfig) {
  sendToAllServices(EventNames.sectionView, {
    pageName,
    sectionName: key,
    sectionTitle: data?.title,
    tagId: data?.tag,
    tagGroupId: data?.tagGroup,
    assetUrl: data?.assetUrl,
    isInfoCard: Boolean(data?.assetUrl),
  })
}
