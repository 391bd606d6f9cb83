/*
 * Joins a page's pieces of text with spaces, and the pages with line breaks, in page order.
 */
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs'

/** The words of a PDF, as people read them. */
export async function readPdf(content: Uint8Array): Promise<string> {
  // pdf.js may transfer the array's buffer to its worker, so it gets a copy.
  const file = await getDocument({ data: new Uint8Array(content), verbosity: 0 }).promise
  const pages = await Promise.all(
    Array.from({ length: file.numPages }, async (_, index) =>
      (await (await file.getPage(index + 1)).getTextContent()).items
        .map(item => ('str' in item ? item.str : ''))
        .join(' '),
    ),
  )
  return pages.join('\n')
}
