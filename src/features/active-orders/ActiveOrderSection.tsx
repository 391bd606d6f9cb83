import { NoDataFallbackComponent } from '@/features/home/sections/NoDataFallbackComponent'
import type { SectionProps } from '@/features/home/sections/sectionProps'

/** The place of the customer's active orders on a page. Their cards are not built yet. */
export const ActiveOrderSection = (_: SectionProps) => <NoDataFallbackComponent />
