type TextPiece = { text: string; isBold: boolean }

/**
 * Fills the placeholders of a sentence in reading order, and ignores their numbers. Bold texts that are left over go to
 * the end. A placeholder without a bold text disappears.
 */
export function withBoldTexts(sentence = '', boldTexts: readonly string[] = []): TextPiece[] {
  const plainTexts = sentence.split(/\{\d+\}/)
  return Array.from({ length: Math.max(plainTexts.length, boldTexts.length) }, (_, index) => [
    { text: plainTexts[index] ?? '', isBold: false },
    { text: boldTexts[index] ?? '', isBold: true },
  ])
    .flat()
    .filter(piece => piece.text !== '')
}
