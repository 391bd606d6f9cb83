import { Core } from '@/ui/kit/tokens'

const { Orange, Red, Grey } = Core.Color

export const placeholderColor = Grey['Grey-80']

/** An error outshines the focus: whoever corrects a field sees that it is still wrong. */
export function fieldBorder({ isFocused, isWrong }: { isFocused: boolean; isWrong: boolean }) {
  const restingColor = isFocused ? Orange['Orange-100'] : Grey['Grey-20']
  return { borderWidth: isFocused || isWrong ? 1.5 : 1, borderColor: isWrong ? Red['Red-100'] : restingColor }
}
