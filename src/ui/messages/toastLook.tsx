/*
 * Picks the look of a toast's card from the message's type and its two flags. toastCardLook
 * returns one of the fixed entries of CARDS, which are built once when the module loads and shared
 * by all toasts, or undefined when no card fits.
 */
import type { ReactNode } from 'react'
import type { ToastMessage } from '@/core/messages/toast'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Bookmark, Notice, Tick } from '@/ui/pictures/signs'

export type ToastCardLook = {
  border: string
  fill: string
  /** The colours behind the sign, from below to the upper right. */
  signColors: readonly [from: string, to: string]
  signWidth: number
  sign: ReactNode
}

const PALE_RED = Colors.red05

/**
 * One element can stand in several cards, since React elements are immutable descriptions.
 */
const notice = <Notice color={Colors.white} />
const bookmark = <Bookmark color={Colors.white} />

const CARDS = {
  done: {
    border: Colors.sage,
    fill: Colors.astonGreen05,
    signColors: [Colors.astonGreen100, Colors.astonGreen40],
    signWidth: 48,
    sign: <Tick color={Colors.white} />,
  },
  bookmarked: {
    border: withOpacity(Colors.marigold, 0.6),
    fill: Colors.white,
    signColors: [Colors.orange80, Colors.orange100],
    signWidth: 48,
    sign: bookmark,
  },
  unbookmarked: {
    border: withOpacity(Colors.nickel, 0.6),
    fill: Colors.white,
    signColors: [Colors.grey100, Colors.grey40],
    signWidth: 43,
    sign: bookmark,
  },
  info: {
    border: Colors.amber,
    fill: PALE_RED,
    signColors: [Colors.amber, Colors.amber],
    signWidth: 43,
    sign: notice,
  },
  error: {
    border: Colors.crimson,
    fill: PALE_RED,
    signColors: [Colors.red100, Colors.red100],
    signWidth: 43,
    sign: notice,
  },
} as const satisfies Record<string, ToastCardLook>

/** The card of a toast. undefined means the dark pill. */
export function toastCardLook({ type, errorToast, bookmarkToast }: ToastMessage): ToastCardLook | undefined {
  // For info the flags don't count: the type alone decides.
  if (type === 'info') return CARDS.info
  if (type === 'success') return bookmarkToast ? CARDS.bookmarked : CARDS.done
  // From here on the type is neither info nor success. Exactly one flag must be set: with both or
  // with neither, the function ends without a card and the pill is shown.
  if (errorToast && !bookmarkToast) return CARDS.error
  if (bookmarkToast && !errorToast) return CARDS.unbookmarked
}
