/*
 * Turns one entry of a page's layout into the component registered for its key, and hands it the
 * customer's name and the page's reports. The section and its gap share one error boundary, so a
 * throw removes both. The boundary's reset key is the section object, so a new object gives the
 * section another try.
 */
import { createElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { lookUp } from '@/core/plainObjects'
import { useAppSelector } from '@/core/store/state'
import type { NearReports } from '@/features/home/sections/nearReports'
import { SECTION_COMPONENTS } from '@/features/home/sections/sectionComponents'
import { SECTION_GAP } from '@/features/product-sections/frame/NoDataFallbackComponent'
import type { SectionHandle, SectionProps } from '@/features/product-sections/frame/sectionProps'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'

type SectionRowProps = Omit<SectionProps, 'ref' | 'userName' | 'rowsInSight'> & { reports: NearReports }

/** A section with the gap after it. If its kind is unknown, or if it throws, it takes no room. */
export function SectionRow({ data, loading, cityCode, index, reports }: SectionRowProps) {
  const userName = useAppSelector(state => state.user.first_name ?? '')
  const { id, key = '' } = data
  const { rowsInSight } = reports
  const section = lookUp(SECTION_COMPONENTS, key)
  // Comes after the hook above, so that the hook runs in every render, whatever the key.
  if (!section) return null

  // Files the section's handle under its id. A null from React is passed on as well, when the
  // handle goes away.
  const ref = (handle: SectionHandle | null) => reports.fileHandle(id, handle)
  return (
    <ErrorBoundary place={key} resetKey={data}>
      {createElement(section, { data, loading, cityCode, userName, index, ref, rowsInSight })}
      <View style={styles.gap} />
    </ErrorBoundary>
  )
}

const styles = StyleSheet.create({ gap: { height: SECTION_GAP } })
