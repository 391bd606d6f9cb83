type TextPiece = { text: string; isBold: boolean }

/**
 * Fills "{0}", "{1}" of a sentence in reading order, whatever their numbers say. Bold texts that are left over follow
 * at the end; a placeholder without one leaves nothing.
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
