/*
 * Offers one button for each kind of toast and snackbar. Toasts go through the show helper, which
 * turns a message into a press handler; snackbars are called directly, one with plain text and one
 * with an action and no time limit.
 */
import { showSnackbar, toastAlertMessage } from '@/core/messages/snackbar'
import { Toast, type ToastMessage } from '@/core/messages/toast'
import { Openers } from '@/ui/gallery/shells/Openers'
import { Colors } from '@/ui/kit/colors'

/**
 * Returns a function, so that nothing is shown until the button is pressed. The message is spread
 * last: a press on the toast hides it by default, but a message with an onPress of its own would
 * win.
 */
const show = (toast: ToastMessage) => () => Toast.show({ onPress: Toast.hide, ...toast })

export const Messages = () => (
  <Openers
    open={{
      'Toast: success': show({ type: 'success', text1: 'Profile saved' }),
      'Toast: bookmarked': show({ type: 'success', bookmarkToast: true, text1: 'Bookmark added' }),
      'Toast: info': show({ type: 'info', text1: 'Prices have changed in Mumbai', position: 'bottom' }),
      'Toast: plain': show({
        type: 'tomatoToast',
        text1: 'Test added to the cart',
        showRightCheckIcon: true,
      }),
      'Toast: two lines': show({
        type: 'tomatoToast',
        text1: 'Unable to merge profiles. Please make sure they belong to the same person.',
      }),
      'Toast: error': show({ type: 'tomatoToast', errorToast: true, text1: 'Please enter a valid name' }),
      'Toast: unbookmarked': show({ type: 'tomatoToast', bookmarkToast: true, text1: 'Bookmark removed' }),
      Snackbar: () => toastAlertMessage('Failed to load order details'),
      'Snackbar with action': () =>
        showSnackbar({
          text: 'You are not connected to internet.',
          duration: 'indefinite',
          backgroundColor: Colors.scarlet,
          action: { text: 'Dismiss', textColor: Colors.white },
        }),
    }}
  />
)
