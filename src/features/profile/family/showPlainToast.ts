/*
 * Shows a short message at the bottom; a tap hides it.
 */
import { Toast } from '@/core/messages/toast'

export const showPlainToast = (text1: string) =>
  Toast.show({ type: 'tomatoToast', position: 'bottom', text1, onPress: Toast.hide })
