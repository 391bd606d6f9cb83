import { useEffect, type ComponentProps } from 'react'
import { Pressable, Text, View } from 'react-native'
import type { LiveSheet as MovingSheet } from '@/ui/sheets/LiveSheet'

export {
  FlatList as BottomSheetFlatList,
  ScrollView as BottomSheetScrollView,
  View as BottomSheetView,
} from 'react-native'

const stay = () => {}

/** In tests a sheet doesn't move: it is there or it is gone. */
export function LiveSheet(props: ComponentProps<typeof MovingSheet>) {
  const { control, name, isOpen, isClosable, title, footer, children } = props
  useEffect(() => {
    const { closed } = control
    control.attach({ snapToIndex: stay, expand: stay, collapse: stay, close: closed, forceClose: closed })
    return control.detach
  }, [control])
  if (!isOpen) return null
  return (
    <View role="dialog" testID={name}>
      {isClosable && <Pressable accessibilityLabel="Close" role="button" onPress={control.close} />}
      {title && <Text>{title}</Text>}
      {children}
      {footer}
    </View>
  )
}
