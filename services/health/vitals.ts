/*
 * Turns a stored reading into the fields that the app shows, together with its limits and a
 * verdict. Blood pressure and blood sugar have different shapes, so the kind of reading decides
 * which comes back.
 */
import type { Reading, SugarKind } from './healthFile'

/** Of adults, in mg/dL. */
const SUGAR_RANGES: Record<SugarKind, { min: number; max: number }> = {
  FBS: { min: 70, max: 100 },
  RBS: { min: 70, max: 140 },
  PPBS: { min: 70, max: 140 },
}
/**
 * Upper limits only, and the limit itself is still normal: 120 passes, 121 doesn't.
 */
const PRESSURE = { systolic: 120, diastolic: 80 }

/** A reading with what is usual, and whether it lies outside. */
export function valueOf(reading: Reading) {
  if (reading.kind === 'blood-pressure') {
    const { systolic, diastolic } = reading
    return {
      systolic_value: systolic,
      diastolic_value: diastolic,
      is_abnormal_systolic: systolic > PRESSURE.systolic,
      is_abnormal_diastolic: diastolic > PRESSURE.diastolic,
      max_systolic_value: PRESSURE.systolic,
      max_diastolic_value: PRESSURE.diastolic,
    }
  }
  const { value, sugarKind } = reading
  // The verdict depends on the kind: 120 is abnormal as FBS but normal as PPBS.
  const { min, max } = SUGAR_RANGES[sugarKind]
  return {
    value,
    unit: 'mg/dL',
    is_abnormal: value < min || value > max,
    min_value: min,
    max_value: max,
    blood_sugar_type: sugarKind,
  }
}
