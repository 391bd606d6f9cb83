import { Core } from '@/ui/kit/tokens'

const { Orange, Red, Grey } = Core.Color

export const placeholderColor = Grey['Grey-80']

/**
 * The colour of an error goes before that of the focus. So customers see that a field is still wrong while they correct
 * it.
 */
export function fieldBorder({ isFocused, isWrong }: { isFocused: boolean; isWrong: boolean }) {
  const restingColor = isFocused ? Orange['Orange-100'] : Grey['Grey-20']
  return { borderWidth: isFocused || isWrong ? 1.5 : 1, borderColor: isWrong ? Red['Red-100'] : restingColor }
}
