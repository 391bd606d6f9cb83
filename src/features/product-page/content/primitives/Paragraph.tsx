/*
 * Draws a rich text in the body look, and lends the size of that look to other primitives.
 */
import type { RichText } from '@/features/product-page/content/contentDocument'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

/**
 * List spreads this into its marker style too, which keeps markers level with their text.
 */
export const BODY_TEXT = { fontSize: H(14), lineHeight: H(22) }

const LOOK: TextLook = { style: BODY_TEXT, boldFace: Fonts.manropeBold }

export const Paragraph = (richText: RichText) => <MarkedText richText={richText} look={LOOK} />
