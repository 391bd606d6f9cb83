/*
 * Lays out a patient's report and invoice as lists of rows, which the PDF writer breaks into pages
 * and draws from top to bottom. Both files begin with the same head, to which each adds its own
 * facts. The report then turns each test into a heading, the column names and its results, and
 * closes with the approvers and notes. The invoice lists this patient's items but ends with the
 * total of the whole order, so its lines need not add up to that sum.
 */
import { sayDate } from '../data/indianTime'
import { remarkOn } from '../laboratory/meanings'
import { pathologistFor } from '../laboratory/pathologists'
import { reportedAt, resultsOf, sampledAt } from '../laboratory/report'
import type { Result } from '../laboratory/sample'
import type { Order, PatientOrder } from '../orders/order'
import { testsIn } from '../orders/reports'
import { PAGE_WIDTH, pdf, type Row, textRows } from './pdf'

const GREEN = '#244c44'
const ORANGE = '#ff970a'
const PALE = '#e5f7f1'
const GREY = '#6b6b6b'
const ALARM = '#b0360b'

/**
 * A row without cells or ground draws nothing and just moves the next row down.
 */
const gap = (height: number): Row => ({ height })
const line: Row = { height: 1, ground: '#dfe7e4' }

/** The head of a file: the patient, and what the file is about. */
function headOf(title: string, patient: PatientOrder, facts: [name: string, text: string][]): Row[] {
  // Filtering drops a missing age or gender before the join, so that no stray comma is left.
  const who: typeof facts = [
    ['Name', patient.name],
    ['Age and gender', [patient.age, patient.gender].filter(Boolean).join(', ')],
    ...facts,
  ]
  // These three texts share y 22, which puts them on one base line although their sizes differ.
  // Without it, each would take a base line from its own size.
  return [
    {
      height: 44,
      cells: [
        { text: 'Velzin', size: 24, isBold: true, colour: GREEN, y: 22 },
        { text: '.', size: 24, isBold: true, colour: ORANGE, x: 70, y: 22 },
        { text: title, size: 13, x: 330, y: 22, colour: GREEN, isBold: true },
      ],
    },
    { height: 10, ground: PALE },
    ...who.map(([name, text]) => ({
      height: 17,
      ground: PALE,
      cells: [
        { text: name, x: 12, size: 9, colour: GREY },
        { text, x: 130, size: 10.5, isBold: name === 'Name' },
      ],
    })),
    { height: 8, ground: PALE },
  ]
}

/**
 * Distances from the left margin, in points. The column names and the result rows both use them,
 * so a change here moves a heading together with its values.
 */
const COLUMNS = { result: 222, unit: 330, usual: 400 }

/**
 * A plain 'abnormal' has no direction to name, so it gets no words. Bold type and the alarm colour
 * still mark it in the file.
 */
const flagOf = ({ abnormality }: Result) =>
  ({ normal: '', lower_abnormal: ' (low)', upper_abnormal: ' (high)', abnormal: '' })[abnormality]

/**
 * One result gives a row, its remark if there is one, and a closing line. With a remark, the row
 * is kept with the next one, so that a page can't end between the value and the first line of its
 * remark. Later lines of a long remark may still run on to another page.
 */
function resultRows(result: Result): Row[] {
  const { parameter, written, unit, usual, abnormality } = result
  const isOff = abnormality !== 'normal'
  const remark = remarkOn(result)
  return [
    {
      height: 27,
      cells: [
        { text: parameter.name, x: 12, size: 10, y: 13 },
        { text: parameter.method, x: 12, size: 7.5, y: 22, colour: GREY },
        {
          text: written + flagOf(result),
          x: COLUMNS.result,
          size: 10,
          y: 13,
          isBold: isOff,
          colour: isOff ? ALARM : undefined,
        },
        // A finding in words has no unit. A long one takes the unit's place, too.
        ...(unit ? [{ text: unit, x: COLUMNS.unit, size: 9, y: 13 }] : []),
        { text: usual, x: COLUMNS.usual, size: 9, y: 13 },
      ],
      staysWithNext: remark !== '',
    },
    ...(remark ? [...textRows(remark, { x: 12, size: 8 }), gap(3)] : []),
    line,
  ]
}

/**
 * Kept with the row after it, so that the names don't stand at the foot of a page without a result
 * below them.
 */
const columnNames: Row = {
  height: 18,
  staysWithNext: true,
  cells: [
    { text: 'Parameter', x: 12, size: 8, colour: GREY },
    { text: 'Result', x: COLUMNS.result, size: 8, colour: GREY },
    { text: 'Unit', x: COLUMNS.unit, size: 8, colour: GREY },
    { text: 'Normal range', x: COLUMNS.usual, size: 8, colour: GREY },
  ],
}

/** A patient's results as a file. */
export function reportFile(order: Order, patient: PatientOrder) {
  const tests = resultsOf(order, patient)
  // Compares the tests ordered with those that have results. With 5 ordered and 3 in hand it is 2,
  // and the file says that it is a first part. At 0 that note is left out.
  const missing = patient.items.flatMap(testsIn).length - tests.length
  // A set compares objects by identity. A pathologist who answers for several parameters is named
  // once as long as the lookup returns the same object each time.
  const approvers = new Set(
    tests.flatMap(({ results }) => results).map(({ parameter }) => pathologistFor(parameter)),
  )
  // Either time may be absent, and its line is then left out of the head.
  const sampled = sampledAt(order)
  const reported = reportedAt(order)
  return pdf(
    [
      ...headOf('Laboratory report', patient, [
        ['Order', `${order.id}, no. ${patient.id}`],
        ...(sampled ? [['Sample of', sayDate(sampled)] as [string, string]] : []),
        ...(reported ? [['Reported on', sayDate(reported)] as [string, string]] : []),
      ]),
      ...tests.flatMap(({ test, results }) => [
        gap(16),
        { height: 20, staysWithNext: true, cells: [{ text: test, size: 13, isBold: true, colour: GREEN }] },
        columnNames,
        ...results.flatMap(resultRows),
      ]),
      gap(14),
      ...[...approvers].flatMap(({ name, qualification }) =>
        textRows(`Approved by ${name}, ${qualification}`, { size: 9 }),
      ),
      gap(6),
      ...(missing > 0
        ? textRows(`This is a first part. ${missing} of the ordered tests are still under way.`, {
            isBold: true,
          })
        : []),
      ...textRows(
        'These results are invented: nobody was tested. A real report never replaces a doctor’s advice.',
        { size: 9, colour: GREY },
      ),
    ],
    `${patient.name}   |   Order ${order.id}`,
  )
}

/**
 * Indian grouping: 123456 becomes ₹1,23,456. The PDF writer later replaces the sign with 'Rs ',
 * since its fonts lack it.
 */
const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`

/**
 * Amounts start at a fixed place, 90 points before the right margin, and are not aligned to the
 * right. A much longer text would run into the margin.
 */
const amountRow = (name: string, amount: string, isBold = false): Row => ({
  height: 22,
  cells: [
    { text: name, x: 12, size: 10.5, y: 15, isBold },
    { text: amount, x: PAGE_WIDTH - 90, size: 10.5, y: 15, isBold },
  ],
})

/** The invoice for a patient's tests. */
export const invoiceFile = (order: Order, patient: PatientOrder) =>
  pdf(
    [
      ...headOf('Invoice', patient, [
        ['Invoice', `${patient.id} of ${sayDate(order.placedAt)}`],
        ['Order', order.id],
      ]),
      gap(16),
      ...patient.items.flatMap(({ name, test_price }) => [amountRow(name, rupees(test_price)), line]),
      gap(8),
      amountRow('Paid for the whole order', rupees(order.totalRupees), true),
    ],
    `Order ${order.id}`,
  )
