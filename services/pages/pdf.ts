type Line = { text: string; size?: number; isBold?: boolean }

const PAGE = { width: 595, height: 842, margin: 56 }
const SIZE = 11

/** Of other signs the fonts that every reader has know nothing. */
const inLatin = (text: string) =>
  text
    .replaceAll('₹', 'Rs ')
    .replace(/[’]/g, "'")
    .replace(/[^\x20-\x7e\xa0-\xff]/g, '?')

const escaped = (text: string) => inLatin(text).replace(/[\\()]/g, sign => `\\${sign}`)

/** Lines of text from top to bottom, on as many pages as they need. */
export function pdf(lines: Line[]): Buffer {
  const pages: string[][] = []
  let room = 0
  for (const { text, size = SIZE, isBold } of lines) {
    const height = size * 1.6
    if (room < height) {
      pages.push([])
      room = PAGE.height - 2 * PAGE.margin
    }
    room -= height
    const font = isBold ? 'F2' : 'F1'
    pages
      .at(-1)
      ?.push(`BT /${font} ${size} Tf ${PAGE.margin} ${room + PAGE.margin} Td (${escaped(text)}) Tj ET`)
  }

  const FIRST_PAGE = 5
  const pageNumbers = pages.map((_, index) => FIRST_PAGE + index * 2)
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageNumbers.map(number => `${number} 0 R`).join(' ')}] >>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...pages.flatMap((page, index) => {
      const content = page.join('\n')
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents ${FIRST_PAGE + index * 2 + 1} 0 R
          /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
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
