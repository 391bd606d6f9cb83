import { createContext, use, useLayoutEffect, useReducer, type ComponentType } from 'react'
import { TextInput, type TextInputProps } from 'react-native'

/**
 * The text field that fields are made of. A bottom sheet that follows the keyboard gives the fields inside it
 * a field of its own kind.
 */
export const SheetTextInput = createContext<ComponentType<TextInputProps>>(TextInput)

/** How many drawings a sheet's content comes after its owner: one, and in a sheet within a sheet two. */
export const DrawingLag = createContext(0)

type Typed = { text: string; drawingsLeft: number }

function follow(typed: Typed | undefined, news: Typed | 'drawn'): Typed | undefined {
  if (news !== 'drawn') return news
  return typed && typed.drawingsLeft > 1 ? { ...typed, drawingsLeft: typed.drawingsLeft - 1 } : undefined
}

/**
 * For a field in a sheet, which gets its owner's new value a drawing late: until then it shows what was typed. With the
 * old value it would undo the key and then redo it: the caret would jump, and a key typed in between would be lost.
 */
export function useTypedText({ value, onChangeText }: Pick<TextInputProps, 'value' | 'onChangeText'>) {
  const lag = use(DrawingLag)
  const [typed, note] = useReducer(follow, undefined)
  useLayoutEffect(() => {
    if (typed) note('drawn')
  }, [typed])
  if (lag === 0 || value === undefined) return undefined
  return {
    value: typed?.text ?? value,
    onChangeText(text: string) {
      note({ text, drawingsLeft: lag })
      onChangeText?.(text)
    },
  }
}
