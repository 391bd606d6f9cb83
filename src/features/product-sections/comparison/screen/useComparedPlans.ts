import { useState } from 'react'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { findPlan, type PlanPair } from '@/features/product-sections/comparison/comparisonPlans'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'

/**
 * The plans that the screen was given, and the document for its picker. While the screen lies below others, the
 * customer may choose an address in another city. From then on the plans are those of the new city, at its prices.
 */
export function useComparedPlans(given: Partial<PlanPair> = {}) {
  const city = useLocationInfo().currentLocation?.city_code || DEFAULT_CITY_CODE
  const { comparison } = useCheckupComparison(city)
  const [onlyCity, setOnlyCity] = useState<string | undefined>(city)
  if (onlyCity && onlyCity !== city) setOnlyCity(undefined)

  const [checkup1, checkup2] = [given.checkup1, given.checkup2].map(plan =>
    onlyCity ? plan : findPlan(comparison, plan?.velzinId),
  )
  return { comparison, checkup1, checkup2 }
}
