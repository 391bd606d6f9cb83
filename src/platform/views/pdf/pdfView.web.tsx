import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react'
import { View } from 'react-native'
import { letZoom } from './letZoom.web'
import { openPdf, type PdfFile } from './openPdf.web'
import type { PdfViewProps } from './pdfView.types'

/** The browser may play either phone, but its frames can't be relied on to show PDFs. */
export const webViewShowsPdf = false

export function PdfView({ address, page = 1, renderLoading, renderFailed, style }: PdfViewProps) {
  const [tries, setTries] = useState(1)
  const [file, setFile] = useState<PdfFile | 'failed'>()

  useEffect(() => {
    const opening = new AbortController()
    const opened = openPdf(address, opening.signal)
    opened.then(
      result => !opening.signal.aborted && setFile(result),
      () => !opening.signal.aborted && setFile('failed'),
    )
    return () => {
      opening.abort()
      setFile(undefined)
      opened.then(
        result => result.close(),
        () => undefined,
      )
    }
  }, [address, tries])

  return (
    <View style={style}>
      {file === undefined && renderLoading()}
      {file === 'failed' && renderFailed(() => setTries(tries + 1))}
      {typeof file === 'object' && <Pages file={file} firstPage={page} />}
    </View>
  )
}

function Pages({ file, firstPage }: { file: PdfFile; firstPage: number }) {
  const scroller = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const [scale, setScale] = useState(1)

  useEffect(() => letZoom(scroller.current!, content.current!, setScale), [])

  useLayoutEffect(() => {
    const page = content.current!.children[firstPage - 1]
    if (page instanceof HTMLElement) scroller.current!.scrollTop = page.offsetTop
  }, [file, firstPage])

  return (
    <div
      ref={scroller}
      tabIndex={0}
      role="document"
      aria-label="PDF"
      style={{ position: 'absolute', inset: 0, overflow: 'auto', touchAction: 'pan-x pan-y' }}
    >
      <div ref={content} style={{ position: 'relative' }}>
        {file.sizes.map(({ width, height }, index) => (
          <Page
            key={index}
            file={file}
            number={index + 1}
            proportion={width / height}
            scale={scale}
            scroller={scroller}
          />
        ))}
      </div>
    </div>
  )
}

type PageProps = {
  file: PdfFile
  number: number
  /** The page's width divided by its height. */
  proportion: number
  scale: number
  scroller: RefObject<HTMLDivElement | null>
}

function Page({ file, number, proportion, scale, scroller }: PageProps) {
  const paper = useRef<HTMLDivElement>(null)
  const [isNear, setNear] = useState(false)

  useEffect(() => {
    const watcher = new IntersectionObserver(([entry]) => setNear(entry!.isIntersecting), {
      root: scroller.current,
      rootMargin: '50%',
    })
    watcher.observe(paper.current!)
    return () => watcher.disconnect()
  }, [scroller])

  useEffect(() => {
    const box = paper.current!
    if (!isNear) return box.replaceChildren()
    const drawing = new AbortController()
    // When the page is enlarged, its last picture stays until the sharper one is ready.
    file.draw(number, box.clientWidth * window.devicePixelRatio, drawing.signal).then(
      picture => {
        if (drawing.signal.aborted) return
        Object.assign(picture.style, { display: 'block', width: '100%' })
        box.replaceChildren(picture)
      },
      () => undefined,
    )
    return () => drawing.abort()
  }, [file, number, scale, isNear])

  return (
    <div
      ref={paper}
      role="group"
      aria-label={`Page ${number} of ${file.sizes.length}`}
      style={{ aspectRatio: proportion, marginBottom: '2.5%', background: 'white' }}
    />
  )
}
