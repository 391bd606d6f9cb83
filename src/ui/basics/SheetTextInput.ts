import { createContext, use, useLayoutEffect, useReducer, type ComponentType } from 'react'
import { TextInput, type TextInputProps } from 'react-native'

/**
 * The text field inside all other fields. A bottom sheet that follows the keyboard replaces it with the library's
 * field.
 */
export const SheetTextInput = createContext<ComponentType<TextInputProps>>(TextInput)

/** A sheet's content is drawn later than its owner: by one drawing, and in a sheet within a sheet by two. */
export const DrawingLag = createContext(0)

type Typed = { text: string; drawingsLeft: number }

function follow(typed: Typed | undefined, news: Typed | 'drawn'): Typed | undefined {
  if (news !== 'drawn') return news
  return typed && typed.drawingsLeft > 1 ? { ...typed, drawingsLeft: typed.drawingsLeft - 1 } : undefined
}

/**
 * For a field in a sheet. The owner's new value arrives there one drawing late, so until then the field shows the typed
 * text. If it showed the old value, it would undo the key and redo it. The caret would jump, and a key pressed
 * meanwhile would be lost.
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
