import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { Toast, useShownToast, type ToastMessage } from '@/core/messages/toast'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SlidingMessage } from '@/ui/messages/SlidingMessage'
import { useSnackbarRoom } from '@/ui/messages/SnackbarHost'
import { toastCardLook, type ToastCardLook } from '@/ui/messages/toastLook'
import { Tick } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { areLinesLongEnough } from '@/ui/text/withOwnLines'

/** Draws the toast of the moment over everything else. It is mounted once, last of all. */
export function ToastHost() {
  return (
    <SlidingMessage
      message={useShownToast()}
      edgeOf={toast => toast.position ?? 'top'}
      textOf={toast => toast.text1}
      taken={useSnackbarRoom()}
    >
      {toast => {
        const look = toastCardLook(toast)
        return look ? <Card toast={toast} look={look} /> : <Pill toast={toast} />
      }}
    </SlidingMessage>
  )
}

function Card({ toast, look }: { toast: ToastMessage; look: ToastCardLook }) {
  const { border, fill, sign, signColors, signWidth } = look
  return (
    <View style={[styles.card, { borderColor: border, backgroundColor: fill }]}>
      <BasePressable onPress={toast.onPress} customStyle={styles.message}>
        <LinearGradient
          colors={signColors}
          start={{ x: 0.5, y: 1 }}
          end={{ x: 1, y: 0 }}
          style={[styles.sign, { width: H(signWidth) }]}
        >
          {sign}
        </LinearGradient>
        <Text style={styles.cardText}>{toast.text1}</Text>
      </BasePressable>
      {toast.action && (
        <BasePressable
          onPress={() => {
            Toast.hide()
            toast.action?.onPress()
          }}
          customStyle={styles.action}
        >
          <Text style={[styles.actionText, { color: border }]}>{toast.action.text}</Text>
        </BasePressable>
      )}
    </View>
  )
}

const Pill = ({ toast }: { toast: ToastMessage }) => (
  <BasePressable onPress={toast.onPress} customStyle={styles.pill}>
    {toast.showRightCheckIcon && (
      <View style={styles.tick}>
        <Tick color={Colors.white} size={14} />
      </View>
    )}
    <Text numberOfLines={areLinesLongEnough ? 2 : 5} style={styles.pillText}>
      {toast.text1}
    </Text>
  </BasePressable>
)

const windowWidth = system.windowSize().width
const raised = { boxShadow: `0px 6px 20px ${withOpacity(Colors.black, 0.16)}` }

const styles = StyleSheet.create({
  card: {
    ...raised,
    width: windowWidth - H(32),
    minHeight: V(48),
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: H(8),
    overflow: 'hidden',
  },
  message: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  sign: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  cardText: {
    width: windowWidth - H(90),
    flexShrink: 1,
    paddingHorizontal: H(12),
    paddingVertical: V(8),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: V(16),
    color: Colors.grey100,
    textAlign: 'left',
  },
  action: { justifyContent: 'center', paddingHorizontal: H(12) },
  actionText: { fontFamily: Fonts.manropeBold, fontSize: H(13) },
  pill: {
    ...raised,
    width: windowWidth - H(32),
    minHeight: V(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(10),
    paddingHorizontal: H(20),
    paddingVertical: V(6),
    borderRadius: H(24),
    backgroundColor: Colors.grey100,
  },
  tick: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: Colors.green100,
  },
  pillText: {
    flexShrink: 1,
    fontFamily: Fonts.montserratMedium,
    fontSize: H(14),
    lineHeight: V(18),
    color: Colors.white,
  },
})
