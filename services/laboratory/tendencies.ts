/**
 * What the known customers live with, so that their reports, prescriptions and readings tell one story. 0 and 1 are the
 * ends of the usual range.
 */
export const TENDENCIES: Record<string, Record<string, number>> = {
  'Meera Raghavan': {
    Haemoglobin: -0.03,
    'Red Cell Width': 0.8,
    'Mean Platelet Volume': 0.4,
    Potassium: 0.5,
    TSH: 0.99,
    'Vitamin D': -0.05,
    Ferritin: 0.04,
  },
  'Lakshmi Raghavan': { HbA1c: 3, TSH: 1.3, 'Urine Albumin': 1.4, Creatinine: 0.8 },
  'Lakshmi R': { HbA1c: 3 },
  'Arjun Nair': { 'LDL Cholesterol': 1.4, 'HDL Cholesterol': -0.1, 'Uric Acid': 1.1 },
}
