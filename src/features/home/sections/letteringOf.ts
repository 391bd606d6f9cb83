import { H } from '@/ui/scale'

type CardLook = {
  Typo: { fontFamily: string; fontSize: number; letterSpacing: number }
  'Font-Color': string
}

/** The style of a card's text, from the card's design tokens. */
export const letteringOf = ({ Typo, 'Font-Color': color }: CardLook) => ({
  fontFamily: Typo.fontFamily,
  fontSize: H(Typo.fontSize),
  letterSpacing: H(Typo.letterSpacing),
  color,
})
