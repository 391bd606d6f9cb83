import { lookUp } from '@/core/plainObjects'
import { settings } from '@/core/settings'

// The app doesn't use this file at present.

const SAMPLE_ICONS: Record<string, string> = {
  Blood: 'blood',
  'Citrate Plasma': 'blood',
  'Fluoride Plasma': 'blood',
  'Whole Blood': 'blood',
  Plasma: 'blood',
  Stone: 'blood',
  'Cerebrospinal Fluid': 'blood',
  Hair: 'hair',
  Semen: 'semen',
  Nail: 'nail',
  'Nasal Swab': 'nasal-swab',
  Swab: 'nasal-swab',
  'Nasopharyngeal & Oropharyngeal': 'nasal-swab',
  Stool: 'stool',
  Sputum: 'sputum',
}

/** Urine, serum and all other samples without an icon of their own share one. */
export const getSampleIconUrl = (sampleType?: string): string =>
  `${settings.MEDIA_HOST}/website/reports/samples/${lookUp(SAMPLE_ICONS, sampleType ?? '') ?? 'urine'}.svg`

type ReportItem = { packageName?: string | null; testName?: string | null }

/** Packages before tests, each name once. A test within a package is named by its package. */
export function serializeReportName(items: ReportItem[]): string[] {
  const packages = new Set<string>()
  const tests = new Set<string>()
  for (const { packageName, testName } of items) {
    if (packageName) packages.add(packageName)
    else if (testName) tests.add(testName)
  }
  return [...packages, ...tests]
}
