import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { hideSnackbar, useShownSnackbar, type Snackbar } from '@/core/messages/snackbar'
import { createObservable } from '@/core/observable'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { GAP, SlidingMessage } from '@/ui/messages/SlidingMessage'
import { Text } from '@/ui/text/Text'

const height = createObservable(0)

/** The height that the present snackbar takes up at the lower edge. A toast there at the same time would cover it. */
export function useSnackbarRoom(): number {
  const isShown = useShownSnackbar() !== undefined
  const room = useSyncExternalStore(height.subscribe, height.current) + GAP
  return isShown ? room : 0
}

/** Draws the snackbar of the moment at the lower edge, over everything else. It is mounted once. */
export function SnackbarHost() {
  return (
    <SlidingMessage message={useShownSnackbar()} edgeOf={() => 'bottom'} textOf={({ text }) => text}>
      {snackbar => <Bar {...snackbar} />}
    </SlidingMessage>
  )
}

function Bar({ text, backgroundColor, textColor, fontFamily, action }: Snackbar) {
  const look = { ...(textColor && { color: textColor }), ...(fontFamily && { fontFamily }) }
  return (
    <View
      onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
      style={[styles.bar, backgroundColor ? { backgroundColor } : undefined]}
    >
      <Text style={[styles.text, look]}>{text}</Text>
      {action && (
        <BasePressable
          onPress={() => {
            hideSnackbar()
            action.onPress?.()
          }}
          customStyle={styles.action}
        >
          <Text style={{ ...styles.actionText, color: action.textColor ?? Colors.orange80 }}>
            {action.text}
          </Text>
        </BasePressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'stretch',
    minHeight: 48,
    marginHorizontal: 16,
    flexDirection: 'row',
    // If the text is large, the button goes to the next line.
    flexWrap: 'wrap',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: Colors.charcoal,
    boxShadow: `0px 6px 20px ${withOpacity(Colors.black, 0.2)}`,
  },
  text: {
    flex: 1,
    minWidth: 140 * system.fontScale,
    paddingHorizontal: 16,
    paddingVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    color: Colors.white,
  },
  action: { minHeight: 48, justifyContent: 'center', marginLeft: 'auto', paddingHorizontal: 16 },
  actionText: { fontFamily: Fonts.montserratBold, fontSize: 14 },
})
