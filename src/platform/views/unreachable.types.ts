import type { Ref } from 'react'
import type { View, ViewProps } from 'react-native'

/** A view that can be put out of reach: while `when` is true, neither touch, keyboard nor screen reader gets in. */
export type UnreachableProps = ViewProps & { when: boolean; ref?: Ref<View> }
