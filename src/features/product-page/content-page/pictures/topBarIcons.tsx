import { lineIcon } from '@/ui/pictures/LineIcon'

export const ShareIcon = lineIcon(
  'M17.5 3.25a2.5 2.5 0 1 0 .01 0Zm-11.5 6.25a2.5 2.5 0 1 0 .01 0Zm11.5 6.25a2.5 2.5 0 1 0 .01 0ZM8.25 10.8l7-3.85m-7 6.25 7 3.85',
)

export const CartIcon = lineIcon(
  'M2.5 4h2.7l2.6 12.5H18.5M5.9 7H21l-2 6.75H7.3M9.5 19.25a.75.75 0 1 0 .01 0Zm7.5 0a.75.75 0 1 0 .01 0Z',
)
