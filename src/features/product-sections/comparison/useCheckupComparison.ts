import { useEffect, useState } from 'react'
import { exchange } from '@/core/http/exchange'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'
import { whileWanted } from '@/core/whileWanted'
import {
  asComparisonDocument,
  type CheckupComparisonDocument,
} from '@/features/product-sections/comparison/comparisonPlans'
import { getCorrectedCityCode } from '@/features/product-sections/comparison/correctedCityCode'
import { useRetryWhenNear } from '@/features/product-sections/frame/nearQuery'

/** The plans that a city compares: missing until they have come, and when they can't be had. Each caller loads its own. */
export function useCheckupComparison(cityCode: string) {
  const city = getCorrectedCityCode(cityCode)
  const [loaded, setLoaded] = useState<{ city: string; comparison?: CheckupComparisonDocument }>()
  const [attempt, setAttempt] = useState(1)

  useEffect(
    () => whileWanted(loadComparison(city), comparison => setLoaded({ city, comparison })),
    [city, attempt],
  )

  // Another city's plans carry that city's prices.
  const current = loaded?.city === city ? loaded : undefined
  const hasFailed = current !== undefined && !current.comparison
  useRetryWhenNear(true, { isError: hasFailed, refetch: () => setAttempt(attempt + 1) })
  return { comparison: current?.comparison, isLoading: !current }
}

/** Accepts an answer of any status that holds the plans. */
async function loadComparison(city: string) {
  const outcome = await exchange(settings.CMS_API_HOST + uri`/checkup-comparison/?city_code=${city}`, {})
  return 'data' in outcome ? asComparisonDocument(outcome.data) : undefined
}
