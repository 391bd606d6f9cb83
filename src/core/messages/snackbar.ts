import { useSyncExternalStore } from 'react'
import { createMessageStore } from '@/core/messages/messageStore'

/** Milliseconds on screen; an indefinite snackbar stays until it is dismissed or replaced. */
const VISIBLE_MS = { short: 3_000, long: 5_000, indefinite: undefined }

type SnackbarDuration = keyof typeof VISIBLE_MS

export type Snackbar = {
  text: string
  duration?: SnackbarDuration
  backgroundColor?: string
  textColor?: string
  fontFamily?: string
  /** A press also closes the snackbar. */
  action?: { text: string; textColor?: string; onPress?: () => void }
}

const snackbars = createMessageStore<Snackbar>()

export const useShownSnackbar = () => useSyncExternalStore(snackbars.shown.subscribe, snackbars.shown.current)

/** `ui/messages/bottomBar.ts` keeps it above the bars at the foot. */
export function showSnackbar(snackbar: Snackbar): void {
  snackbars.show({ ...snackbar }, VISIBLE_MS[snackbar.duration ?? 'short'])
}

export const hideSnackbar = snackbars.hide

/**
 * Shows a snackbar of one line, in spite of its name. The larger `Toast` is another component, with a time of its own.
 * If there are `options`, they replace the text. `onShown` is called at once, not at the end.
 */
export function toastAlertMessage(
  text: string,
  duration?: SnackbarDuration,
  options?: Snackbar,
  onShown?: () => void,
): void {
  showSnackbar(options ?? { text, duration })
  onShown?.()
}
