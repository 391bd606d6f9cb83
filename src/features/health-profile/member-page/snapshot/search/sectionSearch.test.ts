/*
 * Checks the search by name against three small sections: which entries are found, under which
 * titles and in which order. One parameter stands in two sections, so the results must keep both
 * places.
 */
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { sectionSearch } from '@/features/health-profile/member-page/snapshot/search/sectionSearch'

const entry = (investigation_name: string): InvestigationEntry => ({
  master_investigation_detail: { investigation_name },
})

const SECTIONS = [
  { title: 'Bookmarks', data: [entry('Vitamin B12')] },
  { title: 'Thyroid Profile', data: [entry('Free T3'), entry('TSH')] },
  { title: 'Vitamin Profile', data: [entry('Vitamin B12'), entry('Vitamin D, 25-Hydroxy')] },
]

/**
 * Flattens each section to its title followed by its names, so toEqual checks the order of both.
 */
const found = (query: string) =>
  sectionSearch(SECTIONS)(query).map(({ title, data }) => [
    title,
    ...data.map(each => each.master_investigation_detail.investigation_name),
  ])

// For "Vitamin D", the Vitamin Profile overtakes the Bookmarks, which come first in SECTIONS,
// because it holds the closest name. "tsg" is one letter away from TSH.
test.each([
  [
    'Vitamin D',
    [
      ['Vitamin Profile', 'Vitamin D, 25-Hydroxy', 'Vitamin B12'],
      ['Bookmarks', 'Vitamin B12'],
    ],
  ],
  ['tsg', [['Thyroid Profile', 'TSH']]],
  ['hydroxy', [['Vitamin Profile', 'Vitamin D, 25-Hydroxy']]],
  ['xylophone', []],
])('"%s" finds names in their sections, the best match first', (query, sections) =>
  expect(found(query)).toEqual(sections),
)
