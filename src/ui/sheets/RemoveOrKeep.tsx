/*
 * Lays out a title, a question with its subject in bold, and two buttons side by side. It holds no
 * state and closes nothing itself: each button calls its own callback, and the owner of the sheet
 * does the rest.
 */
import { StyleSheet, View } from 'react-native'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

type RemoveOrKeepProps = {
  title: string
  /** "{0}" stands for the subject. */
  question: string
  subject: string
  onRemove: () => void
  onKeep: () => void
}

/**
 * The content of a sheet that asks before something is removed, with an explanation below the title. `SheetQuestion`
 * has a question alone.
 */
export const RemoveOrKeep = ({ title, question, subject, onRemove, onKeep }: RemoveOrKeepProps) => (
  <View style={styles.content}>
    <Heading style={styles.title}>{title}</Heading>
    <TextWithBoldParts
      sentence={question}
      boldTexts={[subject]}
      style={styles.text}
      boldStyle={styles.subject}
    />
    <View style={styles.buttons}>
      <AppButton type="secondary" label="Yes, Remove" onPress={onRemove} {...half} />
      <AppButton type="primary" size="large" label="No, Keep" onPress={onKeep} {...half} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  content: { paddingHorizontal: H(16), paddingTop: V(4), paddingBottom: V(20) },
  title: { fontSize: H(18) },
  text: {
    marginTop: V(8),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    lineHeight: H(21),
    color: Colors.grey80,
  },
  subject: { fontFamily: Fonts.manropeSemiBold },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: V(24) },
  half: { width: '48%' },
  filling: { width: '100%', flexGrow: 1 },
})

/**
 * The shadow takes 48% of the row and the button the full width of what holds it, so 4% stays free
 * between the two: about 13 points in a row of 328. It reads `styles`, so it must come after them.
 */
const half = { shadowStyle: styles.half, buttonStyle: styles.filling }
