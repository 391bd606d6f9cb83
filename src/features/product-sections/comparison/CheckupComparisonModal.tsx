import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import {
  ComparisonModal,
  type PlanPickerProps,
} from '@/features/product-sections/comparison/picker/ComparisonModal'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'

/**
 * The sheet in which the customer picks two of the city's plans. If it is asked for before the plans have come, it
 * opens when they come.
 */
export function CheckupComparisonModal(props: PlanPickerProps) {
  const { currentLocation } = useLocationInfo()
  const { comparison } = useCheckupComparison(currentLocation?.city_code || DEFAULT_CITY_CODE)
  return comparison ? <ComparisonModal comparison={comparison} {...props} /> : null
}
