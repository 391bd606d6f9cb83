import { useSyncExternalStore } from 'react'
import { createMessageStore } from '@/core/messages/messageStore'

/** The messages of `toastAlertMessage` are snackbars, and have times of their own. */
const VISIBLE_MS = 3_000

export type ToastMessage = {
  type: 'success' | 'info' | 'tomatoToast'
  position?: 'top' | 'bottom'
  text1: string
  onPress?: () => void
  /** With it the toast stays until it is pressed. */
  action?: { text: string; onPress: () => void }
  /** Called when the toast goes, by a press or by time, but not when another takes its place. */
  onHide?: () => void
  errorToast?: boolean
  bookmarkToast?: boolean
  showRightCheckIcon?: boolean
}

const toasts = createMessageStore<ToastMessage>({
  onHide: toast => toast.onHide?.(),
  comesBack: toast => toast.action !== undefined,
})

export const useShownToast = () => useSyncExternalStore(toasts.shown.subscribe, toasts.shown.current)

export const Toast = {
  show: (toast: ToastMessage): void => toasts.show(toast, toast.action ? undefined : VISIBLE_MS),
  hide: toasts.hide,
  hideAll: toasts.hideAll,
  withdraw: toasts.withdraw,
}

/** Something failed. A tap hides it. */
export const showErrorToast = (text1: string, position: ToastMessage['position'] = 'bottom'): void =>
  Toast.show({ type: 'tomatoToast', errorToast: true, position, text1, onPress: Toast.hide })
