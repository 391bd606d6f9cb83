import { PAGE_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { ms, mvs } from '@/ui/scale'

/** Large text makes a card this much higher. */
const GROWTH = ms(110) * (TEXT_GROWTH - 1)

/** A card in its thin frame. */
export const CARD_FRAME = { width: PAGE_WIDTH - ms(62), height: ms(164) + GROWTH }
export const CARD_PANEL = { width: PAGE_WIDTH - ms(65), height: ms(162) + GROWTH }

/** Its label needs only a part of the growth that the words around it do. */
export const BUTTON_HEIGHT = (mvs(40) * (1 + TEXT_GROWTH)) / 2

const MOST_LETTERS = 15

/** Of the room for a card's buttons. */
export const buttonRowWidth = (buttonText: string) => (buttonText.length > MOST_LETTERS ? '100%' : '80%')
