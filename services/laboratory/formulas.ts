/** Amount of a parameter in the same sample, by its name. */
type Amounts = (name: string) => number
/**
 * Most formulas need the amounts alone; filtration also uses both of these, and the FIB-4 score
 * uses the age.
 */
type Patient = { gender: string; age: number }

/**
 * Turns a percentage of the white cells into a count: 8000 cells with 60 percent neutrophils give
 * 4800.
 */
const share = (part: string) => (of: Amounts) => (of('White Blood Cells') * of(part)) / 100
/**
 * Names are looked up only when the formula runs, not when the table is built, so the order of its
 * entries doesn't matter. The second amount must not be zero, or the result is no finite number.
 */
const ratio = (one: string, other: string) => (of: Amounts) => of(one) / of(other)

/** Filtration by creatinine, age and gender (CKD-EPI, 2021). */
function filtration(of: Amounts, { gender, age }: Patient) {
  // Any gender other than "male" is reckoned with the figures for women.
  const isWoman = gender !== 'male'
  const [usual, power] = isWoman ? [0.7, -0.241] : [0.9, -0.302]
  // From here on 1 means the usual creatinine for the gender, which is where the curve bends.
  const creatinine = of('Creatinine') / usual
  // One of the two powers is always 1: below the usual amount only the first counts, above it only
  // the second. A man of 50 with creatinine 1.8 has the ratio 2, so 142 * 1 * 0.435 * 0.733 gives
  // about 45.
  const rate = 142 * Math.min(creatinine, 1) ** power * Math.max(creatinine, 1) ** -1.2 * 0.9938 ** age
  return isWoman ? rate * 1.012 : rate
}

/** Parameters that are worked out from others, so that the numbers of a report agree. */
export const FORMULAS: Record<string, (of: Amounts, patient: Patient) => number> = {
  'Packed Cell Volume': of => (of('Haemoglobin') * 100) / of('Mean Cell Haemoglobin Concentration'),
  'Red Blood Cells': of => (of('Packed Cell Volume') * 10) / of('Mean Cell Volume'),
  'Mean Cell Haemoglobin': of => (of('Haemoglobin') * 10) / of('Red Blood Cells'),
  'Mentzer Index': ratio('Mean Cell Volume', 'Red Blood Cells'),
  'Sehgal Index': of => of('Mean Cell Volume') ** 2 / of('Red Blood Cells'),
  // The remainder, so that the five kinds add up to 100: with 60, 6, 3 and 1 for the others it is
  // 30. The absolute counts then add up to the white cells. Formulas may build on each other, as
  // the absolute lymphocytes do on this one, so the lookup has to give worked out amounts too, and
  // no chain may lead back to its start.
  Lymphocytes: of => 100 - of('Neutrophils') - of('Monocytes') - of('Eosinophils') - of('Basophils'),
  'Absolute Neutrophils': share('Neutrophils'),
  'Absolute Lymphocytes': share('Lymphocytes'),
  'Absolute Monocytes': share('Monocytes'),
  'Absolute Eosinophils': share('Eosinophils'),
  'Absolute Basophils': share('Basophils'),
  // A time of 12.2 gives exactly 1, and 24.4 gives 2.
  INR: of => of('Prothrombin Time') / 12.2,
  'Haemoglobin A': of => 100 - of('Haemoglobin A2') - of('Haemoglobin F'),

  'Estimated Average Glucose': of => 28.7 * of('HbA1c') - 46.7,
  'Fasting Blood Sugar': of => 0.84 * of('Estimated Average Glucose'),
  'Random Blood Sugar': of => 1.05 * of('Estimated Average Glucose'),
  'Blood Sugar after a Meal': of => 1.15 * of('Estimated Average Glucose'),
  'Glucose after 1 Hour': of => 1.4 * of('Estimated Average Glucose'),
  'Glucose after 2 Hours': of => 1.12 * of('Estimated Average Glucose'),
  'HOMA-IR': of => (of('Fasting Blood Sugar') * of('Fasting Insulin')) / 405,

  'VLDL Cholesterol': of => of('Triglycerides') / 5,
  'Total Cholesterol': of => of('HDL Cholesterol') + of('LDL Cholesterol') + of('VLDL Cholesterol'),
  'Non-HDL Cholesterol': of => of('Total Cholesterol') - of('HDL Cholesterol'),
  'Total to HDL Ratio': ratio('Total Cholesterol', 'HDL Cholesterol'),
  'LDL to HDL Ratio': ratio('LDL Cholesterol', 'HDL Cholesterol'),
  'Apo B to A1 Ratio': ratio('Apolipoprotein B', 'Apolipoprotein A1'),

  'Direct Bilirubin': of => 0.22 * of('Total Bilirubin'),
  'Indirect Bilirubin': of => of('Total Bilirubin') - of('Direct Bilirubin'),
  // What the total holds besides albumin: 7.2 and 4.4 leave 2.8. The ratio below divides by this,
  // so albumin must stay under the total.
  Globulin: of => of('Total Protein') - of('Albumin'),
  'Albumin to Globulin Ratio': ratio('Albumin', 'Globulin'),
  'FIB-4 Score': (of, { age }) =>
    (age * of('SGOT (AST)')) / ((of('Platelets') / 1000) * Math.sqrt(of('SGPT (ALT)'))),
  'APRI Score': of => (of('SGOT (AST)') / 40 / (of('Platelets') / 1000)) * 100,

  'Blood Urea Nitrogen': of => of('Urea') / 2.14,
  'BUN to Creatinine Ratio': ratio('Blood Urea Nitrogen', 'Creatinine'),
  'Estimated Filtration Rate': filtration,
  'Creatinine Clearance': of => 0.93 * of('Estimated Filtration Rate'),
  'Albumin to Creatinine Ratio': of => (100 * of('Urine Albumin')) / of('Urine Creatinine'),

  'Unsaturated Binding Capacity': of => of('Iron Binding Capacity') - of('Iron'),
  'Transferrin Saturation': of => (100 * of('Iron')) / of('Iron Binding Capacity'),

  'Free to Total Ratio': of => (100 * of('Free PSA')) / of('Prostate Antigen'),
  'Free PSA': of => 0.24 * of('Prostate Antigen'),
  'Kappa to Lambda Ratio': ratio('Kappa', 'Lambda'),
  'CD4 to CD8 Ratio': ratio('CD4 Cells', 'CD8 Cells'),
}
