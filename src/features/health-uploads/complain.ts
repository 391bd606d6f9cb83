import { Toast } from '@/core/messages/toast'

/** Tells at the lower edge what went wrong. */
export const complain = (text1 = 'Something went wrong, please try again') =>
  Toast.show({ type: 'tomatoToast', errorToast: true, position: 'bottom', text1, onPress: Toast.hide })
