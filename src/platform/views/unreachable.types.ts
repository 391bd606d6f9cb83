import type { Ref } from 'react'
import type { View, ViewProps } from 'react-native'

/** A view that can be put out of reach: while `when` is true, neither touch, keyboard nor screen reader gets in. */
export type UnreachableProps = ViewProps & {
  when: boolean
  /** It holds no field: an open keyboard belongs to one beside it, and stays. */
  keepsKeyboard?: boolean
  ref?: Ref<View>
}
