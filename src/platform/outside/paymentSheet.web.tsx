/*
 * Lays the payment company's page over the app in a frame and answers with the payment's final
 * status. `showPaymentSheet` mounts a React root of its own and blocks the rest of the document;
 * `PaymentSheet` finds the page's address, listens to the page's messages and handles the back
 * button. Every way out goes through `onEnd`, which clears the sheet away and resolves the
 * promise.
 */
import { type CSSProperties, useEffect, useRef, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { backButton } from '@/platform/device/input/backButton'
import { startInsets } from '@/platform/views/safeArea'

/** A message of the payment company's page to the app that shows it. */
type Word = { isShown?: true; endedWith?: string }

type Sheet = {
  /**
   * Gives the address for the frame. If it rejects while the sheet is open, the payment ends with
   * 'api_failure'.
   */
  findPage: () => Promise<string>
  /** In the payment company's words, such as "charged" and "user_aborted". */
  onEnd: (status: string) => void
}

/** Shows a payment over the app, which can't be used until it ends. Returns the payment's outcome. */
export const showPaymentSheet = (findPage: Sheet['findPage']) =>
  new Promise<string>(resolve => {
    // The list must be taken before the sheet's own layer is added, or the sheet would block
    // itself. Parts that are already hidden from screen readers are left out.
    const behind = [...document.querySelectorAll<HTMLElement>('body > div:not([aria-hidden])')]
    const layer = document.body.appendChild(document.createElement('div'))
    const root = createRoot(layer)
    const setIsCovered = (isCovered: boolean) => behind.forEach(element => (element.inert = isCovered))

    // When the caller goes on, the sheet has gone and the app takes input again. The promise keeps
    // the first status it gets.
    function onEnd(status: string) {
      root.unmount()
      layer.remove()
      setIsCovered(false)
      resolve(status)
    }

    setIsCovered(true)
    root.render(<PaymentSheet findPage={findPage} onEnd={onEnd} />)
  })

/**
 * The customer can leave the sheet until the payment page shows. After that the page decides: it doesn't let the
 * customer leave in the middle of a payment.
 */
function PaymentSheet({ findPage, onEnd }: Sheet) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [page, setPage] = useState<string>()
  const [isShown, setIsShown] = useState(false)

  // Both props come from a single `render` call and keep their identity, so the page is asked for
  // once. A new `findPage` on each render would ask again and again.
  useEffect(() => {
    let isOpen = true
    findPage().then(setPage, () => isOpen && onEnd('api_failure'))
    return () => {
      // If the customer cancels and `findPage` fails afterwards, the failure finds `isOpen` false
      // and doesn't end the payment a second time.
      isOpen = false
    }
  }, [findPage, onEnd])

  useEffect(() => {
    function hear({ source, data }: MessageEvent<Word>) {
      // Any window may post messages to this one, so only those of the sheet's own frame count. A
      // missing source is refused separately, since it says nothing about the sender.
      if (!source || source !== frame.current?.contentWindow) return
      if (data.isShown) setIsShown(true)
      if (data.endedWith) onEnd(data.endedWith)
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [onEnd])

  useEffect(() => {
    // The Cancel button, which took the focus at first, goes when the page shows, so the focus
    // moves into the page.
    if (isShown) frame.current?.focus()
    // The effect runs again when `isShown` changes, so the handler knows the present state. Before
    // the page shows, back ends the sheet with 'backpressed'. Afterwards the page only hears
    // 'back', and the sheet stays until the page answers with `endedWith`.
    return backButton.takeOver(() => {
      if (isShown) frame.current?.contentWindow?.postMessage('back', '*')
      else onEnd('backpressed')
      return true
    })
  }, [isShown, onEnd])

  // The frame already loads beneath the waiting view, whose white background covers it until the
  // page says that it is shown.
  return (
    <div role="dialog" aria-modal aria-label="Payment" style={styles.veil}>
      <style>{MOTION}</style>
      <div style={styles.sheet}>
        {page && <iframe ref={frame} title="Payment" src={page} style={styles.page} />}
        {!isShown && (
          <div style={styles.waiting}>
            <span role="status">Opening your payment…</span>
            <button autoFocus onClick={() => onEnd('user_aborted')} style={styles.cancel}>
              Cancel
            </button>
          </div>
        )}
      </div>
    </div>
  )
}

/**
 * The keyframes have no end of their own, so both movements run towards the normal styles: the
 * veil from clear to dim, the sheet from its full height below up to its place.
 */
const MOTION = `
  @keyframes payment-dims { from { opacity: 0 } }
  @keyframes payment-rises { from { translate: 0 100% } }`

/**
 * The sheet begins 16px below the top inset, so an inset of 47 puts its edge at 63px. The padding
 * keeps the page above the bottom inset.
 */
const styles = {
  veil: {
    position: 'fixed',
    inset: 0,
    zIndex: 10_000,
    background: '#0b132499',
    animation: 'payment-dims 200ms',
  },
  sheet: {
    position: 'absolute',
    inset: `${startInsets.top + 16}px 0 0`,
    paddingBottom: startInsets.bottom,
    boxSizing: 'border-box',
    borderRadius: '24px 24px 0 0',
    background: '#fff',
    overflow: 'clip',
    animation: 'payment-rises 320ms cubic-bezier(0.2, 0.8, 0.2, 1)',
  },
  page: { display: 'block', width: '100%', height: '100%', border: 0 },
  waiting: {
    position: 'absolute',
    inset: 0,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    font: "16px 'Manrope-Medium', sans-serif",
    color: '#3c3c3c',
    background: '#fff',
  },
  cancel: {
    minHeight: 48,
    padding: '0 24px',
    border: 0,
    font: "16px 'Manrope-Bold', sans-serif",
    color: '#1f4fd8',
    background: 'none',
  },
} satisfies Record<string, CSSProperties>
