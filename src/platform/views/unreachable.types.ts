import type { Ref } from 'react'
import type { View, ViewProps } from 'react-native'

/** A view that can be put out of reach: while `when` is true, neither touch, keyboard nor screen reader gets in. */
export type UnreachableProps = ViewProps & {
  when: boolean
  /** The view holds no field. An open keyboard belongs to a field beside it, and stays. */
  keepsKeyboard?: boolean
  ref?: Ref<View>
}
