type Size = { width: number; height: number }

export type PdfFile = {
  /** The size of each page, in the file's own unit. */
  sizes: Size[]
  /** Draws a page as a picture of this width in pixels, with the page's words in it for screen readers. */
  draw(page: number, width: number, signal: AbortSignal): Promise<HTMLCanvasElement>
  close(): void
}

/** All browsers can draw a picture of this size. */
const MOST_PIXELS = 16_000_000

/** The library is large, so it comes with the first file. It reads files in a thread of its own. */
async function loadLibrary() {
  const library = await import('pdfjs-dist')
  // The build puts this file beside the page. The library refuses to work with a kept copy of another version.
  library.GlobalWorkerOptions.workerSrc = `/pdf.worker.js?${library.version}`
  return library
}

async function fetchFile(address: string, signal: AbortSignal) {
  const answer = await fetch(address, { signal })
  if (!answer.ok) throw new Error(`Instead of the file came the status ${answer.status}.`)
  return answer.arrayBuffer()
}

export async function openPdf(address: string, signal: AbortSignal): Promise<PdfFile> {
  const [library, data] = await Promise.all([loadLibrary(), fetchFile(address, signal)])
  const task = library.getDocument({ data, isEvalSupported: false, verbosity: 0 })
  const file = await task.promise
  const pages = await Promise.all(
    Array.from({ length: file.numPages }, (_, index) => file.getPage(index + 1)),
  )

  return {
    sizes: pages.map(page => page.getViewport({ scale: 1 })),
    async draw(number, width, isOver) {
      const page = pages[number - 1]!
      const size = page.getViewport({ scale: 1 })
      const largestScale = Math.sqrt(MOST_PIXELS / (size.width * size.height))
      const viewport = page.getViewport({ scale: Math.min(width / size.width, largestScale) })
      const canvas = document.createElement('canvas')
      canvas.width = viewport.width
      canvas.height = viewport.height
      const drawing = page.render({ canvas, viewport })
      isOver.addEventListener('abort', () => drawing.cancel())
      await drawing.promise
      const { items } = await page.getTextContent()
      canvas.textContent = items.map(item => ('str' in item ? item.str : '')).join(' ')
      return canvas
    },
    close: () => void task.destroy(),
  }
}
