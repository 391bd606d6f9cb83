import { useSyncExternalStore } from 'react'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'

const neverChanges = () => () => undefined

/** Whether any part of this section's row is on the screen. */
export const useIsInSight = (rowsInSight: SectionProps['rowsInSight'], index: number) =>
  useSyncExternalStore(
    rowsInSight?.subscribe ?? neverChanges,
    () => rowsInSight?.current().some(row => row.index === index) ?? true,
  )
