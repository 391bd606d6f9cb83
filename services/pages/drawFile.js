// Draws a file into its page. Two fingers enlarge it, or the page's own two buttons.
const READER = '/reader'
const ZOOMS = [1, 1.5, 2, 3, 4]
/** A phone's memory bears a few of these at a time. */
const LARGEST_PIXELS = 6_000_000

const main = document.querySelector('main')
const waiting = main.firstElementChild
const { kind, location: address, name } = waiting.dataset

function showPicture() {
  const picture = new Image()
  picture.alt = name
  picture.src = address
  return picture.decode().then(() => waiting.replaceWith(picture))
}

async function openPdf() {
  const { getDocument, GlobalWorkerOptions } = await import(`${READER}/build/pdf.min.mjs`)
  GlobalWorkerOptions.workerSrc = `${READER}/build/pdf.worker.min.mjs`
  const file = await getDocument({
    url: address,
    standardFontDataUrl: `${READER}/fonts/`,
    cMapUrl: `${READER}/cmaps/`,
    wasmUrl: `${READER}/wasm/`,
    iccUrl: `${READER}/iccs/`,
    isEvalSupported: false,
  }).promise
  return Promise.all(Array.from({ length: file.numPages }, (_, index) => file.getPage(index + 1)))
}

async function showPdf() {
  const pages = new Map()
  for (const page of await openPdf()) {
    const canvas = document.createElement('canvas')
    const { width, height } = page.getViewport({ scale: 1 })
    canvas.style.aspectRatio = width / height
    canvas.setAttribute('role', 'img')
    canvas.setAttribute('aria-label', `Page ${page.pageNumber}`)
    pages.set(canvas, page)
  }
  waiting.replaceWith(...pages.keys())

  const near = new IntersectionObserver(
    entries =>
      entries.forEach(({ target, isIntersecting }) => {
        if (isIntersecting) void draw(pages.get(target), target)
        else target.width = target.height = 1
      }),
    { rootMargin: '60%' },
  )
  const drawNearPages = () => pages.forEach((_page, canvas) => (near.unobserve(canvas), near.observe(canvas)))
  drawNearPages()
  addEventListener('resize', drawNearPages)
  addEventListener('zoom', drawNearPages)
}

/** Draws the page as sharply as the screen shows it, and adds its words for people who can't see it. */
async function draw(page, canvas) {
  const { width, height } = page.getViewport({ scale: 1 })
  const sharp = (canvas.clientWidth * Math.max(2, devicePixelRatio)) / width
  const viewport = page.getViewport({ scale: Math.min(sharp, Math.sqrt(LARGEST_PIXELS / (width * height))) })
  if (canvas.width === Math.floor(viewport.width)) return
  const drawn = document.createElement('canvas')
  drawn.width = Math.floor(viewport.width)
  drawn.height = Math.floor(viewport.height)
  await page.render({ canvas: drawn, viewport }).promise
  canvas.width = drawn.width
  canvas.height = drawn.height
  canvas.getContext('2d').drawImage(drawn, 0, 0)
  const { items } = await page.getTextContent()
  canvas.setAttribute('aria-label', `Page ${page.pageNumber}: ${items.map(({ str }) => str).join(' ')}`)
}

function offerZoom() {
  const [out, closer] = document.querySelectorAll('[role=toolbar] button')
  let step = 0

  function zoom(change) {
    const { scrollLeft, scrollTop, clientWidth, clientHeight } = document.documentElement
    const growth = ZOOMS[step + change] / ZOOMS[step]
    step += change
    main.style.setProperty('--zoom', ZOOMS[step])
    // The middle of the view stays in the middle.
    scrollTo(
      (scrollLeft + clientWidth / 2) * growth - clientWidth / 2,
      (scrollTop + clientHeight / 2) * growth - clientHeight / 2,
    )
    out.disabled = step === 0
    closer.disabled = step === ZOOMS.length - 1
    dispatchEvent(new Event('zoom'))
  }
  out.addEventListener('click', () => zoom(-1))
  closer.addEventListener('click', () => zoom(1))
  out.parentElement.hidden = false
}

function giveUp() {
  main.innerHTML = document.getElementById('damaged').innerHTML
}

void (kind === 'pdf' ? showPdf() : showPicture()).then(offerZoom, giveUp)
