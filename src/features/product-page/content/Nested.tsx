import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { IsNestedContext } from '@/features/product-page/content/contentLayout'
import { H } from '@/ui/scale'

/** Items that hold other items get the renderer as a property. Importing it would make a circle. */
export type Nesting = { renderContent: (items: ContentPrimitive[], keyPrefix: string) => ReactNode }

/** The column in which an item holds other items. */
export const Nested = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.column, style]}>
    <IsNestedContext value>{children}</IsNestedContext>
  </View>
)

const styles = StyleSheet.create({ column: { gap: H(8) } })
