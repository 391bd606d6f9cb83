/** 0 and 1 are the ends of the usual range. Most values differ little from sample to sample; some swing. */
type Tendency = number | { place: number; swing: number }

/** The health problems of the known customers. Their reports, prescriptions and readings all follow these. */
export const TENDENCIES: Record<string, Record<string, Tendency>> = {
  'Meera Raghavan': {
    Haemoglobin: { place: -0.05, swing: 1.4 },
    'Red Cell Width': 0.8,
    'Mean Platelet Volume': 0.4,
    Potassium: 0.5,
    TSH: { place: 0.99, swing: 0.6 },
    'Vitamin D': -0.05,
    Ferritin: 0.04,
  },
  'Lakshmi Raghavan': { HbA1c: 3, TSH: 1.3, 'Urine Albumin': 1.4, Creatinine: 0.8 },
  'Lakshmi R': { HbA1c: 3 },
  'Arjun Nair': { 'LDL Cholesterol': 1.4, 'HDL Cholesterol': -0.1, 'Uric Acid': 1.1 },
}
