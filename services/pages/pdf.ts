type Cell = {
  text: string
  /** From the left margin. */
  x?: number
  /** Of its base line, from the row's top. */
  y?: number
  size?: number
  isBold?: boolean
  colour?: string
}

/** A strip of the page, as wide as its margins leave. */
export type Row = {
  height: number
  cells?: Cell[]
  ground?: string
  /** A heading doesn't stand at a page's end. */
  staysWithNext?: boolean
  startsPage?: boolean
}

const PAGE = { width: 595, height: 842, margin: 48 }
const FOOT = 28
const ROOM = PAGE.height - 2 * PAGE.margin - FOOT
export const PAGE_WIDTH = PAGE.width - 2 * PAGE.margin
const SIZE = 11
const INK = '#2b2b2b'

/** The fonts that every PDF reader has hold no other characters. */
const inLatin = (text: string) =>
  text
    .normalize('NFC')
    .replaceAll('₹', 'Rs ')
    .replaceAll('\u03bc', '\u00b5')
    .replace(/[’]/g, "'")
    .replace(/[^\x20-\x7e\xa0-\xff]/g, '?')

const escaped = (text: string) => inLatin(text).replace(/[\\()]/g, sign => `\\${sign}`)

const paint = (colour: string) =>
  `${(colour.match(/[\da-f]{2}/gi) ?? []).map(part => (parseInt(part, 16) / 255).toFixed(3)).join(' ')} rg`

/** A paragraph, broken into as many rows as it needs. */
export function textRows(text: string, style: Omit<Cell, 'text' | 'y'> = {}): Row[] {
  const { size = SIZE, x = 0 } = style
  // Letters of these fonts are half as wide as high, more or less.
  const most = Math.floor((PAGE_WIDTH - x) / (size * 0.52))
  const lines = text.match(new RegExp(`.{1,${most}}(?= |$)|.{${most}}`, 'g')) ?? ['']
  return lines.map(line => ({ height: size * 1.6, cells: [{ text: line.trim(), ...style }] }))
}

function drawRow({ height, cells = [], ground }: Row, top: number): string[] {
  const band = `${paint(ground ?? '')} ${PAGE.margin} ${top - height} ${PAGE_WIDTH} ${height} re f`
  return [
    ...(ground ? [band] : []),
    ...cells.map(({ text, x = 0, size = SIZE, y = size * 1.2, isBold, colour = INK }) => {
      const place = `${PAGE.margin + x} ${(top - y).toFixed(1)}`
      return `${paint(colour)} BT /${isBold ? 'F2' : 'F1'} ${size} Tf ${place} Td (${escaped(text)}) Tj ET`
    }),
  ]
}

function breakIntoPages(rows: Row[]): Row[][] {
  const pages: Row[][] = []
  let room = 0
  rows.forEach((row, index) => {
    const needed = row.height + (row.staysWithNext ? (rows[index + 1]?.height ?? 0) : 0)
    if (room < needed || row.startsPage) {
      pages.push([])
      room = ROOM
    }
    room -= row.height
    pages.at(-1)?.push(row)
  })
  return pages
}

/** Rows from top to bottom, on as many pages as they need, each with this line at its foot. */
export function pdf(rows: Row[], foot = ''): Buffer {
  const pages = breakIntoPages(rows).map((page, index, { length }) => {
    let top = PAGE.height - PAGE.margin
    const drawn = page.flatMap(row => {
      const strip = drawRow(row, top)
      top -= row.height
      return strip
    })
    const number = length > 1 ? [`Page ${index + 1} of ${length}`] : []
    const text = [foot, ...number].filter(Boolean).join('   |   ')
    const line = { height: FOOT, cells: [{ text, size: 8, colour: '#6b6b6b' }] }
    return [...drawn, ...drawRow(line, PAGE.margin + FOOT / 2)].join('\n')
  })

  const FIRST_PAGE = 5
  const pageNumbers = pages.map((_, index) => FIRST_PAGE + index * 2)
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageNumbers.map(number => `${number} 0 R`).join(' ')}] >>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...pages.flatMap((content, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents ${FIRST_PAGE + index * 2 + 1} 0 R
          /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ]

  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return place
  })
  const table = places.map(place => `${String(place).padStart(10, '0')} 00000 n \n`).join('')
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(`${file}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}${end}`, 'latin1')
}
