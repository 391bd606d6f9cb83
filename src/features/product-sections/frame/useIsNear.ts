import { useImperativeHandle, useState } from 'react'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'

export const NEAR_ROW_DISTANCE = 3

/** Whether the customer is within a few rows of this section. Until then it asks the server for nothing. */
export function useIsNear(ref: SectionProps['ref'], index: number): boolean {
  const [isNear, setIsNear] = useState(false)
  useImperativeHandle(
    ref,
    () => ({
      setRecentViewItem: row =>
        setIsNear(typeof row?.index === 'number' && Math.abs(row.index - index) <= NEAR_ROW_DISTANCE),
    }),
    [index],
  )
  return isNear
}
