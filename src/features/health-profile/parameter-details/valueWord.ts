import type { InvestigationDataPoint, NormalRange } from '@/core/api/health/healthProfileRecords'

type Value = Pick<InvestigationDataPoint, 'investigation_value' | 'is_abnormal' | 'abnormality'>

/** One word for a value: high, low or normal. If the laboratory found a value abnormal, it is never called normal. */
export function valueWord(value: Value, range?: NormalRange | null): string {
  const amount = Number(value.investigation_value ?? NaN)
  if (amount > Number(range?.max_value || Infinity)) return 'High'
  if (amount < Number(range?.min_value || -Infinity)) return 'Low'
  if (!value.is_abnormal) return 'Normal'
  if (value.abnormality === 'upper_abnormal') return 'High'
  return value.abnormality === 'lower_abnormal' ? 'Low' : 'Abnormal'
}
