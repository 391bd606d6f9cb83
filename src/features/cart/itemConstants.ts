/** The kinds of sample, as the catalogue names them. */
export const SAMPLES = {
  URINE_SAMPLE: 'Urine',
  BLOOD_SAMPLE: 'Blood',
  STOOL_SAMPLE: 'Stool',
  SPUTUM_SAMPLE: 'Sputum',
  SWAB_SAMPLE: 'Swab',
} as const

/** Measurements that can be taken at the collection; those whose value is true are ordered. */
export type AdditionalTests = Record<string, { label: string; value: boolean }>

export const vitalTests: AdditionalTests = {
  bloodPressure: { label: 'Blood Pressure', value: false },
  bloodGlucose: { label: 'Blood Glucose', value: false },
  spo2: { label: 'SPO2', value: false },
}
