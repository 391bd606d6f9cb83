/*
 * Tells the customer that a bookmark was added or removed; a press hides the message.
 */
import { Toast } from '@/core/messages/toast'

export const showBookmarkToast = (isBookmarked: boolean): void =>
  Toast.show({
    type: isBookmarked ? 'success' : 'tomatoToast',
    position: 'bottom',
    text1: `Bookmark ${isBookmarked ? 'added' : 'removed'}`,
    bookmarkToast: true,
    onPress: Toast.hide,
  })
