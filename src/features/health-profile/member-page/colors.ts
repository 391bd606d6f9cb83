import { Colors } from '@/ui/kit/colors'

export const PageColors = {
  page: Colors.grey160,
  sheet: Colors.grey05,
  /** The upper end of the chosen tab. */
  chosenTab: '#222222',
  /** For less important texts on the dark page. */
  faint: '#9a9a9a',
} as const
