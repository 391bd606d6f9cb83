import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type ConfirmationDialogProps = {
  isVisible: boolean
  animation: object
  /** The animation's size, in points. */
  size: number
  title: string
  /** A sentence that says what has happened. */
  children?: ReactNode
  button: { label: string; name: string; onPress?: () => void }
  /** A link to another step. */
  link?: ReactNode
}

const stayOpen = () => {}

/** Tells that an order was changed. Only its button and its link close it, not a press beside it. */
export function ConfirmationDialog(props: ConfirmationDialogProps) {
  const { isVisible, animation, size, title, children, button, link } = props
  return (
    <DialogWindow isVisible={isVisible} accessibilityLabel={title} onClose={stayOpen} isBlurred>
      <View style={dialogCard}>
        <ScrollView contentContainerStyle={styles.content}>
          <AnimationPlayer document={animation} style={{ width: size, height: size }} />
          <Heading style={styles.title}>{title}</Heading>
          {children}
          <View style={styles.button}>
            <SubmitButton
              accessibilityLabel={button.name}
              buttonText={button.label}
              textStyle={styles.buttonText}
              onSubmit={() => button.onPress?.()}
            />
          </View>
          {link}
        </ScrollView>
      </View>
    </DialogWindow>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', padding: H(24) },
  title: { marginTop: V(12), textAlign: 'center' },
  button: { width: '100%', height: 50, marginTop: V(24) },
  buttonText: { fontSize: H(16) },
})
