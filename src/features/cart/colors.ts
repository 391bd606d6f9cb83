export const CartColors = {
  tagStart: '#ff9300',
  tagEnd: '#ffb654',
} as const
