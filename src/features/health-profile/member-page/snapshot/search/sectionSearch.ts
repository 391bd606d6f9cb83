import Fuse from 'fuse.js'
import type { InvestigationEntry, SnapshotSection } from '@/core/api/health/healthProfileRecords'

const SETTINGS = {
  keys: ['master_investigation_detail.investigation_name'],
  threshold: 0.5,
  ignoreLocation: true,
  ignoreFieldNorm: true,
}

/**
 * Finds parameters by name, even if the name is misspelt. A parameter that stands in several sections is found in each.
 */
export function sectionSearch(sections: SnapshotSection[]): (query: string) => SnapshotSection[] {
  let index: Fuse<InvestigationEntry> | undefined
  return query => {
    if (!query) return sections
    index ??= new Fuse<InvestigationEntry>(
      sections.flatMap(({ title, data }) => data.map(entry => ({ ...entry, sectionTitle: title }))),
      SETTINGS,
    )
    return bySection(index.search(query).map(({ item }) => item))
  }
}

/** The section with the best match comes first. In each section, the best match comes first, too. */
function bySection(entries: InvestigationEntry[]): SnapshotSection[] {
  const sections = new Map<string, InvestigationEntry[]>()
  for (const entry of entries) {
    const title = entry.sectionTitle ?? ''
    const section = sections.get(title)
    if (section) section.push(entry)
    else sections.set(title, [entry])
  }
  return [...sections].map(([title, data]) => ({ title, data }))
}
