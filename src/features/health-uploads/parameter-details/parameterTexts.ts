import type { InvestigationEntry } from '@/core/api/healthProfileRecords'
import {
  GRAPHING_BLACKLISTED_PARAMETER_IDS,
  isListed,
} from '@/features/health-profile/parameter-card/parameterRules'

type Detail = InvestigationEntry['master_investigation_detail']

/** Those without a trend: that they lie above or below the range says as little. */
export const ABOUT_BLACKLISTED_PARAMETER_IDS = GRAPHING_BLACKLISTED_PARAMETER_IDS

/** What high, normal and low values of a parameter mean, as far as that is known. */
export function meaningsOf({ reference_range_interpretation: texts, reference_range, unit }: Detail) {
  const { min_value, max_value } = reference_range?.normal_range ?? {}
  const [min, max, of] = [min_value ?? '', max_value ?? '', unit ?? '']
  return [
    { title: 'High:', range: ` >${max} ${of}`, text: texts?.abnormal_high, isNormal: false },
    { title: 'Normal: ', range: `${min || 0}-${max} ${of}`, text: texts?.within_range, isNormal: true },
    { title: 'Low:', range: `<${min} ${of}`, text: texts?.abnormal_low, isNormal: false },
  ].filter(({ text }) => text)
}

export const hasMeanings = (detail: Detail): boolean =>
  detail.reference_range?.reference_label === 'range' &&
  meaningsOf(detail).length > 0 &&
  !isListed(ABOUT_BLACKLISTED_PARAMETER_IDS, detail)
