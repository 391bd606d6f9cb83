import type { InvestigationEntry, SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { mappingIdOf } from '@/features/health-profile/member-page/snapshot/serializeData'

type HeaderRow = {
  _isHeader: true
  key: string
  title: string
  sectionIndex: number
  /** The number of parameters that follow. */
  dataLength: number
}
type EntryRow = InvestigationEntry & {
  _isHeader?: undefined
  key: string
  sectionIndex: number
  sectionTitle: string
}
export type SnapshotRow = HeaderRow | EntryRow

/** The rows of all sections, each section's header first. */
export function rowsOf(sections: SnapshotSection[]) {
  const flatData: SnapshotRow[] = []
  /** The place of each section's header in the rows. */
  const headerIndices: number[] = []
  const keyOf = createKeys()
  sections.forEach(({ title, data }, sectionIndex) => {
    headerIndices.push(flatData.length)
    const key = keyOf(title)
    flatData.push({ _isHeader: true, key, title, sectionIndex, dataLength: data.length })
    for (const entry of data)
      flatData.push({
        ...entry,
        key: keyOf(`${key}/${mappingIdOf(entry)}`),
        sectionIndex,
        sectionTitle: title,
      })
  })
  return { flatData, headerIndices }
}

/** Makes unique keys. Two conditions may lack a name, and a parameter may be bookmarked twice. */
export function createKeys() {
  const uses = new Map<string, number>()
  return (name: string) => {
    const use = (uses.get(name) ?? 0) + 1
    uses.set(name, use)
    return use === 1 ? name : `${name} (${use})`
  }
}
