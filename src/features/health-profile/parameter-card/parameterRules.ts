import type {
  InvestigationDataPoint,
  InvestigationEntry,
  NormalRange,
} from '@/core/api/health/healthProfileRecords'
import { Colors } from '@/ui/kit/colors'

type Detail = InvestigationEntry['master_investigation_detail']

/** These parameters get no card, since each result is a whole page of text. */
export const BLACKLISTED_PARAMETER_IDS = { PERIPHERAL_SMEAR: '287' } as const
/** These parameters get no trend. They are calculated from other values, so a trend of their own says nothing new. */
export const GRAPHING_BLACKLISTED_PARAMETER_IDS = { MENTZER_INDEX: '244', SEHGAL_INDEX: '349' } as const

export const isListed = (ids: Record<string, string>, { investigation_id }: Detail) =>
  Object.values(ids).includes(String(investigation_id ?? ''))

export const isShown = (detail: Detail): boolean => !isListed(BLACKLISTED_PARAMETER_IDS, detail)

/** The results are numbers with a normal range, not words. */
export const isMeasured = ({ reference_range }: Detail) => reference_range?.reference_label === 'range'

export const hasTrend = (detail: Detail): boolean =>
  isMeasured(detail) && !isListed(GRAPHING_BLACKLISTED_PARAMETER_IDS, detail)

/** The normal range or the normal result, or an empty text. */
export function normalRangeText(detail: Detail): string {
  const range = detail.reference_range?.normal_range ?? {}
  return isMeasured(detail) ? boundsText(range) : descriptionOf(range)
}

function boundsText({ min_value: min, max_value: max }: NormalRange): string {
  if (min && max) return `${min} - ${max}`
  if (min) return `> ${min}`
  return max ? `<= ${max}` : ''
}

const descriptionOf = ({ reference_range_text, result_value }: NormalRange) =>
  (reference_range_text || result_value || '').replace('Nil|nil', 'Nil')

export function valueColor(detail: Detail, point?: Pick<InvestigationDataPoint, 'is_abnormal'>): string {
  if (!isMeasured(detail)) return Colors.grey80
  return point?.is_abnormal ? Colors.red100 : Colors.astonGreen60
}
