import type { ReactNode } from 'react'
import type { ToastMessage } from '@/core/messages/toast'
import { Bookmark, Notice, Tick } from '@/ui/pictures/signs'

export type ToastCardLook = {
  border: string
  fill: string
  /** Of the area behind the sign, from below to the upper right. */
  signColors: readonly [from: string, to: string]
  signWidth: number
  sign: ReactNode
}

const PALE_RED = 'rgba(252, 242, 242, 1)'

const notice = <Notice color="#ffffff" />
const bookmark = <Bookmark color="#ffffff" />

const CARDS = {
  done: {
    border: '#AFD6CD',
    fill: '#EFF7F6',
    signColors: ['#244C44', '#489988'],
    signWidth: 48,
    sign: <Tick color="#ffffff" />,
  },
  bookmarked: {
    border: '#FFAC3C99',
    fill: '#ffffff',
    signColors: ['#FFAC3B', '#FF970A'],
    signWidth: 48,
    sign: bookmark,
  },
  unbookmarked: {
    border: '#AAAAAA99',
    fill: '#ffffff',
    signColors: ['#3c3c3c', '#B1B1B1'],
    signWidth: 43,
    sign: bookmark,
  },
  info: {
    border: '#f0ad4e',
    fill: PALE_RED,
    signColors: ['#f0ad4e', '#f0ad4e'],
    signWidth: 43,
    sign: notice,
  },
  error: {
    border: 'rgba(204, 4, 4, 1)',
    fill: PALE_RED,
    signColors: ['rgba(203, 0, 0, 1)', 'rgba(203, 0, 0, 1)'],
    signWidth: 43,
    sign: notice,
  },
} as const satisfies Record<string, ToastCardLook>

/** The card that a toast is drawn as; none means the dark pill. */
export function toastCardLook({ type, errorToast, bookmarkToast }: ToastMessage): ToastCardLook | undefined {
  if (type === 'info') return CARDS.info
  if (type === 'success') return bookmarkToast ? CARDS.bookmarked : CARDS.done
  if (errorToast && !bookmarkToast) return CARDS.error
  if (bookmarkToast && !errorToast) return CARDS.unbookmarked
}
