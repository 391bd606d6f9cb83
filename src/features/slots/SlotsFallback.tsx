/*
 * Fills the slot screen when no slot can be picked, with one of two fixed messages or with the
 * failed-load message. `kind` chooses the content and `onPress` is the single way on, whatever the
 * button says. Both paths share one page frame, which scrolls the message and, if there is a
 * button, keeps it below the scrolling part.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CalendarCall } from '@/features/slots/pictures/CalendarCall'
import { SlotGone } from '@/features/slots/pictures/SlotGone'
import { SlotsFailed } from '@/features/slots/SlotsFailed'
import { PageMessage } from '@/ui/basics/PageMessage'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { SafeArea } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

const PICTURE_WIDTH = H(180)

/**
 * The keys double as the allowed values of `kind`, so a new entry here extends the props by
 * itself. The pictures are elements created once, when the module loads.
 */
const MESSAGES = {
  manual: {
    picture: <CalendarCall width={PICTURE_WIDTH} />,
    title: "We'll call you to schedule your order",
    text: 'Some of your tests need special handling. Our team will call you within 10 mins to schedule your collection.',
    note: 'Our support team operates between 6 AM and 10 PM.',
    button: 'Review Order',
  },
  noSlots: {
    picture: <SlotGone width={PICTURE_WIDTH} />,
    title: 'Slots unavailable',
    text: 'Don’t worry, our representative will call you to see what best can be done to serve you.',
    note: undefined,
    button: 'Contact Support',
  },
}

/**
 * "failed" is added by hand because its words and buttons come from `SlotsFailed`. For that kind
 * `onPress` is the retry.
 */
type SlotsFallbackProps = { kind: keyof typeof MESSAGES | 'failed'; onPress: () => void }

/** Shown on the slot screen if there is nothing to choose: the reason, and a button for the next step. */
export function SlotsFallback({ kind, onPress }: SlotsFallbackProps) {
  // Has to come before the lookup, since `MESSAGES` has no "failed" entry. No button goes to the
  // page, as `SlotsFailed` brings its own.
  if (kind === 'failed')
    return (
      <Page>
        <SlotsFailed onTryAgain={onPress} />
      </Page>
    )
  // What remains in `message` is the picture, title and text, which are spread as props of
  // `PageMessage`. The note becomes its child, and the button goes to the page frame.
  const { note, button, ...message } = MESSAGES[kind]
  return (
    <Page button={<AppButton type="primary" size="large" label={button} onPress={onPress} />}>
      <PageMessage {...message}>{note && <Text style={styles.note}>{note}</Text>}</PageMessage>
    </Page>
  )
}

/**
 * Lays out the message above an optional button.
 */
function Page({ button, children }: { button?: ReactNode; children: ReactNode }) {
  // The bottom inset is handed over along with the layout callback. Without a button nothing is
  // measured, because the callback sits on the button's container.
  const measure = useMeasuredBar(useSafeAreaInsets().bottom)
  return (
    <SafeArea edges={['bottom']} style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      {button && (
        <View onLayout={measure} style={styles.button}>
          {button}
        </View>
      )}
    </SafeArea>
  )
}

/**
 * `flexGrow` lets a short message have the whole height, while a longer one can still grow past it
 * and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  note: {
    maxWidth: H(220),
    marginTop: V(8),
    fontSize: H(12),
    lineHeight: H(18),
    color: Colors.flint,
    textAlign: 'center',
  },
  button: { alignItems: 'center', paddingTop: V(8), paddingBottom: V(24) },
})
