/** Ranges are "13.0 - 17.0", "- 200" or "40 -". If the result is a word, the range has the normal word instead. */
type SampleRow = [
  name: string,
  value: string,
  unit: string,
  range: string,
  /** These texts say what can come with a value above or below the range. */
  above?: string,
  below?: string,
]

/**
 * The day must look like 2025-03-21, because a time is appended to it. It dates only the rows
 * without an entry in SAMPLE_TRENDS. When you change a value, recalculate those that depend on it:
 * MCV is 40.8 × 10 / 4.72 = 86.4, MCH is 13.6 × 10 / 4.72 = 28.8, and MCHC is 13.6 × 100 / 40.8 =
 * 33.3. LDL is 188 - 44 - 162 / 5, about 112, and the ratio is 188 / 44, about 4.3. For a
 * parameter with a trend, the value here should equal the newest one there, since the points come
 * from the trend alone.
 */
type SampleGroup = { name: string; department: string; method: string; day: string; rows: SampleRow[] }

/** The values of a man in his forties. Values that are calculated from others, such as MCV or LDL, match them. */
export const SAMPLE_GROUPS: SampleGroup[] = [
  {
    name: 'Blood counts',
    department: 'Haematology',
    method: 'Automated cell counter',
    day: '2025-03-21',
    rows: [
      [
        'Haemoglobin',
        '13.6',
        'g/dL',
        '13.0 - 17.0',
        'too little fluid or smoking',
        'a lack of iron or a loss of blood',
      ],
      [
        'Red Blood Cell Count',
        '4.72',
        'mill/cu.mm',
        '4.50 - 5.50',
        'too little fluid or lung disease',
        'anaemia',
      ],
      ['Packed Cell Volume', '40.8', '%', '40.0 - 50.0', 'too little fluid', 'anaemia'],
      ['MCV', '86.4', 'fL', '83.0 - 101.0', 'a lack of vitamin B12 or folic acid', 'a lack of iron'],
      ['MCH', '28.8', 'pg', '27.0 - 32.0', 'a lack of vitamin B12', 'a lack of iron'],
      ['MCHC', '33.3', 'g/dL', '31.5 - 34.5', 'red cells that break down early', 'a lack of iron'],
      ['RDW', '14.6', '%', '11.6 - 14.0', 'anaemia, also while it is being treated'],
      [
        'Total Leucocyte Count',
        '7,240',
        '/cu.mm',
        '4000 - 10000',
        'an infection',
        'a viral infection or some medicines',
      ],
      ['Neutrophils', '58', '%', '40 - 80', 'a bacterial infection', 'a viral infection'],
      ['Lymphocytes', '31', '%', '20 - 40', 'a viral infection', 'stress or some medicines'],
      [
        'Platelet Count',
        '262',
        'thou/cu.mm',
        '150 - 410',
        'an inflammation',
        'dengue and other viral infections',
      ],
    ],
  },
  {
    name: 'Cardiac Profile',
    department: 'Biochemistry',
    method: 'Enzymatic',
    day: '2025-02-15',
    rows: [
      ['Total Cholesterol', '188', 'mg/dL', '- 200', 'a higher risk of heart disease'],
      ['Triglycerides', '162', 'mg/dL', '- 150', 'a diet rich in sugar, or diabetes'],
      ['HDL Cholesterol', '44', 'mg/dL', '40 -', '', 'too little exercise or smoking'],
      ['LDL Cholesterol', '112', 'mg/dL', '- 100', 'a higher risk of heart disease'],
      ['Total Cholesterol / HDL Ratio', '4.3', '', '3.3 - 4.4', 'a higher risk of heart disease'],
    ],
  },
  {
    name: 'Diabetic Profile',
    department: 'Biochemistry',
    method: 'Hexokinase',
    day: '2025-03-21',
    rows: [
      [
        'Glucose - Fasting',
        '96',
        'mg/dL',
        '70 - 100',
        'diabetes or its early stage',
        'a long fast or some medicines',
      ],
      ['HbA1c', '5.9', '%', '4.0 - 5.6', 'diabetes or its early stage', 'anaemia'],
      ['Estimated Average Glucose', '123', 'mg/dL', '68 - 114', 'diabetes or its early stage', 'anaemia'],
    ],
  },
  {
    name: 'Kidney profile',
    department: 'Biochemistry',
    method: 'Spectrophotometry',
    day: '2025-01-18',
    rows: [
      ['Creatinine', '0.94', 'mg/dL', '0.66 - 1.25', 'weaker kidneys or much muscle', 'little muscle'],
      ['Urea', '26', 'mg/dL', '17 - 43', 'too little fluid or weaker kidneys', 'a diet with little protein'],
      [
        'Blood Urea Nitrogen',
        '12.1',
        'mg/dL',
        '7.9 - 20.1',
        'too little fluid or weaker kidneys',
        'a diet with little protein',
      ],
      ['Uric Acid', '7.4', 'mg/dL', '3.5 - 7.2', 'gout or much meat', 'some medicines'],
      ['Sodium', '139', 'mmol/L', '136 - 145', 'too little fluid', 'vomiting or medicines that drain water'],
    ],
  },
  {
    name: 'Liver Profile',
    department: 'Biochemistry',
    method: 'Spectrophotometry',
    day: '2025-01-18',
    rows: [
      ['Bilirubin - Total', '0.8', 'mg/dL', '0.3 - 1.2', 'jaundice'],
      ['Bilirubin - Direct', '0.2', 'mg/dL', '- 0.3', 'blocked bile ducts'],
      ['SGPT (ALT)', '58', 'U/L', '- 50', 'a fatty or inflamed liver'],
      ['SGOT (AST)', '41', 'U/L', '- 50', 'a strained liver or muscle'],
      [
        'Alkaline Phosphatase',
        '84',
        'U/L',
        '30 - 120',
        'blocked bile ducts or growing bones',
        'a lack of zinc',
      ],
      ['Total Protein', '7.2', 'g/dL', '6.6 - 8.3', 'too little fluid', 'an illness of the liver or kidneys'],
      ['Albumin', '4.4', 'g/dL', '3.5 - 5.2', 'too little fluid', 'an illness of the liver or kidneys'],
    ],
  },
  {
    name: 'Thyroid Profile',
    department: 'Biochemistry',
    method: 'Chemiluminescence',
    day: '2024-12-14',
    rows: [
      [
        'Triiodothyronine (T3)',
        '1.21',
        'ng/mL',
        '0.80 - 2.00',
        'an overactive thyroid',
        'an underactive thyroid',
      ],
      ['Thyroxine (T4)', '8.4', 'µg/dL', '5.1 - 14.1', 'an overactive thyroid', 'an underactive thyroid'],
      [
        'Thyroid Stimulating Hormone (TSH)',
        '2.86',
        'µIU/mL',
        '0.27 - 4.20',
        'an underactive thyroid',
        'an overactive thyroid',
      ],
    ],
  },
  {
    name: 'Urinary Health',
    department: 'Clinical Pathology',
    method: 'Reagent strip',
    day: '2024-11-23',
    rows: [
      ['Urine Colour', 'Pale yellow', '', 'Pale yellow'],
      ['Urine Appearance', 'Clear', '', 'Clear'],
      ['Urine Protein', 'Negative', '', 'Negative'],
      ['Urine Glucose', 'Trace', '', 'Negative'],
      ['Urine Ketones', 'Negative', '', 'Negative'],
      ['Urine Nitrite', 'Negative', '', 'Negative'],
      ['Urine Blood', 'Negative', '', 'Negative'],
      ['Urine Pus Cells', '2-3', '/hpf', '0 - 5', 'an infection of the urinary tract'],
    ],
  },
  {
    name: 'Vitamin Profile',
    department: 'Biochemistry',
    method: 'Chemiluminescence',
    day: '2025-02-15',
    rows: [
      [
        'Vitamin D (25-OH)',
        '21.4',
        'ng/mL',
        '30.0 - 100.0',
        'too high a dose of supplements',
        'too little sunlight',
      ],
      ['Vitamin B12', '342', 'pg/mL', '197 - 771', 'supplements', 'a diet without meat, eggs and milk'],
    ],
  },
]

/** The parameters that were measured more than once, with the newest value first. */
export const SAMPLE_TRENDS: Record<string, [day: string, value: string][]> = {
  Haemoglobin: [
    ['2025-03-21', '13.6'],
    ['2025-02-28', '13.2'],
    ['2025-02-07', '12.7'],
    ['2025-01-17', '12.1'],
    ['2024-12-27', '11.6'],
    ['2024-12-06', '11.0'],
    ['2024-11-15', '10.8'],
  ],
  'Glucose - Fasting': [
    ['2025-03-21', '96'],
    ['2025-03-08', '99'],
    ['2025-02-22', '101'],
    ['2025-02-08', '98'],
    ['2025-01-25', '106'],
    ['2025-01-11', '109'],
    ['2024-12-28', '114'],
    ['2024-12-14', '118'],
    ['2024-11-30', '112'],
    ['2024-11-23', '121'],
    ['2024-11-09', '127'],
    ['2024-11-02', '131'],
  ],
}

/** The remarks on the newest values. */
export const SAMPLE_REMARKS: Record<string, string> = {
  Haemoglobin: 'Back within the range. Please finish the course of iron and test again in three months.',
  Triglycerides: 'Slightly raised. Less sugar and a daily walk of half an hour usually help.',
  HbA1c: 'An early stage of diabetes. Please see your doctor and test again in three months.',
  'Urine Glucose': 'A trace can follow a sweet meal. Please read it together with your fasting glucose.',
  'Vitamin D (25-OH)': 'Too low. Morning sun helps; please ask your doctor about a supplement.',
}

/** The one value that comes from the company's own laboratories. */
export const OWN_SAMPLE_VALUE = 'Vitamin D (25-OH)'
