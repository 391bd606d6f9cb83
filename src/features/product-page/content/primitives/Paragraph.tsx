import type { RichText } from '@/features/product-page/content/contentDocument'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { Fonts } from '@/ui/kit/fonts'
import { ms } from '@/ui/scale'

export const BODY_TEXT = { fontSize: ms(14), lineHeight: ms(22) }

const LOOK: TextLook = { style: BODY_TEXT, boldFace: Fonts.manropeBold }

export const Paragraph = (richText: RichText) => <MarkedText richText={richText} look={LOOK} />
