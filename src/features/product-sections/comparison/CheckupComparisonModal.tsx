import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import {
  ComparisonModal,
  type PlanPickerProps,
} from '@/features/product-sections/comparison/picker/ComparisonModal'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'

/** The sheet in which two of the city's plans are picked. Asked for before they have come, it opens when they do. */
export function CheckupComparisonModal(props: PlanPickerProps) {
  const { currentLocation } = useLocationInfo()
  const { comparison } = useCheckupComparison(currentLocation?.city_code || DEFAULT_CITY_CODE)
  return comparison ? <ComparisonModal comparison={comparison} {...props} /> : null
}
