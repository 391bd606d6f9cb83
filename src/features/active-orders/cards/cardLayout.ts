import { PAGE_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { H, V } from '@/ui/scale'

/** Large text makes a card this much higher. */
const GROWTH = H(110) * (TEXT_GROWTH - 1)

/** A card in its thin frame. */
export const CARD_FRAME = { width: PAGE_WIDTH - H(62), height: H(164) + GROWTH }
export const CARD_PANEL = { width: PAGE_WIDTH - H(65), height: H(162) + GROWTH }

/** With large text, a button grows less than the words around it. */
export const BUTTON_HEIGHT = (V(40) * (1 + TEXT_GROWTH)) / 2

const MOST_LETTERS = 15

/** The share that a button takes of the room for a card's buttons. */
export const buttonRowWidth = (buttonText: string) => (buttonText.length > MOST_LETTERS ? '100%' : '80%')
