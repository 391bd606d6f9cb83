import { Colors } from '@/ui/kit/colors'

/** The card in the middle of a `DialogWindow`. Content that may be taller than the card scrolls inside. */
export const dialogCard = {
  width: '90%',
  maxWidth: 400,
  maxHeight: '94%',
  borderRadius: 20,
  backgroundColor: Colors.white,
} as const
