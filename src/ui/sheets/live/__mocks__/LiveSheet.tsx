import { useEffect } from 'react'
import { Pressable, Text, View } from 'react-native'
import type { LiveSheetProps, PageSheetProps } from '@/ui/sheets/sheet.types'
import { useStage } from '@/ui/sheets/sheetControl'

export { FlatList as BottomSheetFlatList, ScrollView as BottomSheetScrollView } from 'react-native'

/** In tests a sheet doesn't move: it is there or it is gone. */
export function LiveSheet(props: LiveSheetProps) {
  const { control, name, accessibilityLabel, isClosable, title, footerComponent, children } = props
  useEffect(() => {
    control.attach({ moveTo() {}, leave: control.closed }, control.position())
    return control.detach
  }, [control])
  if (useStage(control) === 'resting') return null
  return (
    <View role="dialog" aria-label={accessibilityLabel} testID={name}>
      {isClosable && <Pressable accessibilityLabel="Close" role="button" onPress={control.close} />}
      {title && <Text>{title}</Text>}
      {children}
      {footerComponent}
    </View>
  )
}

export const LivePageSheet = ({ handle, children }: PageSheetProps) => (
  <View>
    {handle}
    {children}
  </View>
)
