import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import {
  GRAPHING_BLACKLISTED_PARAMETER_IDS,
  isListed,
} from '@/features/health-profile/parameter-card/parameterRules'

type Detail = InvestigationEntry['master_investigation_detail']

/** The same parameters that have no trend. For them, a value above or below the range means nothing either. */
export const ABOUT_BLACKLISTED_PARAMETER_IDS = GRAPHING_BLACKLISTED_PARAMETER_IDS

/** The meanings of high, normal and low values of a parameter, as far as they are known. */
export function meaningsOf({ reference_range_interpretation: texts, reference_range, unit }: Detail) {
  const { min_value: min, max_value: max } = reference_range?.normal_range ?? {}
  const inUnit = (range?: string | null | false) => (range ? `${range} ${unit ?? ''}` : '')
  const normal = max ? `${min || 0}-${max}` : min && `>${min}`
  return [
    { title: 'High:', range: inUnit(max && ` >${max}`), text: texts?.abnormal_high, isNormal: false },
    { title: 'Normal: ', range: inUnit(normal), text: texts?.within_range, isNormal: true },
    { title: 'Low:', range: inUnit(min && `<${min}`), text: texts?.abnormal_low, isNormal: false },
  ].filter(({ text }) => text)
}

export const hasMeanings = (detail: Detail): boolean =>
  detail.reference_range?.reference_label === 'range' &&
  meaningsOf(detail).length > 0 &&
  !isListed(ABOUT_BLACKLISTED_PARAMETER_IDS, detail)
