/*
 * Checks the conversion of heights in both directions, including missing input.
 */
import { MeasurementHelper } from '@/features/health-records/health-form/MeasurementHelper'

// 182.5 cm are about 71.85 inches, so 5 feet and 11.85 inches. These round to 12, which must carry
// over to 6 feet.
test.each([
  [170, 5, 7, '5 feet 7 inches'],
  ['152.4', 5, 0, '5 feet 0 inches'],
  [182.5, 6, 0, '6 feet 0 inches'],
  [100, 3, 3, '3 feet 3 inches'],
  [0, 0, 0, ''],
  [undefined, 0, 0, ''],
])('%s cm are %s feet and %s inches', (cm, feet, inches, label) =>
  expect(MeasurementHelper.cmToFeet(cm)).toEqual({ feet, inches, label }),
)

test.each([
  ['5 feet', '7 inches', 170.18],
  ['6 feet', '0 inches', 182.88],
  ['10 feet', '11 inches', 332.74],
  ['5 feet', '', NaN],
])('%s and %s are %s cm', (feet, inches, cm) => expect(MeasurementHelper.feetToCM({ feet, inches })).toBe(cm))
