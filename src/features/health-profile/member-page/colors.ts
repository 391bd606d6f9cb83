import { Colors } from '@/ui/kit/colors'

export const PageColors = {
  page: Colors.grey160,
  sheet: Colors.grey05,
  /** The upper end of the chosen tab. */
  chosenTab: '#222222',
  /** A text on the dark page that stands back. */
  faint: '#9a9a9a',
} as const
