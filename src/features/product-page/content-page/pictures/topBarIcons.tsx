import { lineIcon } from '@/ui/pictures/LineIcon'

export const CartIcon = lineIcon(
  'M2.5 4h2.7l2.6 12.5H18.5M5.9 7H21l-2 6.75H7.3M9.5 19.25a.75.75 0 1 0 .01 0Zm7.5 0a.75.75 0 1 0 .01 0Z',
)
