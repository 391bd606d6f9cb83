import { exchange } from '@/core/http/exchange'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'
import { useAnswer } from '@/core/useAnswer'
import { asComparisonDocument } from '@/features/product-sections/comparison/comparisonPlans'
import { getCorrectedCityCode } from '@/features/product-sections/comparison/correctedCityCode'
import { useRetryWhenNear } from '@/features/product-sections/frame/nearQuery'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/** The plans that a city compares: missing until they have come, and when they can't be had. Each caller loads its own. */
export function useCheckupComparison(cityCode: string) {
  const city = getCorrectedCityCode(cityCode)
  const { answer, isLoading, hasFailed, askAgain, refresh } = useAnswer(city, () => loadComparison(city))
  useRetryWhenNear(true, { isError: hasFailed && !isLoading, refetch: askAgain })
  // The prices may have changed while she was in another app.
  useReturnToScreen(from => from === 'screen' || refresh())
  // Another city's plans carry that city's prices.
  return { comparison: isLoading ? undefined : answer, isLoading }
}

/** Accepts an answer of any status that holds the plans. */
async function loadComparison(city: string) {
  const outcome = await exchange(settings.CMS_API_HOST + uri`/checkup-comparison/?city_code=${city}`, {})
  return 'data' in outcome ? asComparisonDocument(outcome.data) : undefined
}
