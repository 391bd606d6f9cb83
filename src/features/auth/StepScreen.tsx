import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { column } from '@/features/auth/column'
import { StreetPicture } from '@/features/auth/pictures/StreetPicture'
import { Ride, type RideStage } from '@/features/auth/Ride'
import { system } from '@/platform/device/system'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { KeyboardAvoidingHOC } from '@/ui/inputs/KeyboardAvoidingHOC'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

type StepProps = {
  /** The back button's text, if it isn't just "Back". */
  backText?: string
  onBack?: () => void
  children: ReactNode
}

/** In the largest text a form reaches down to where a short screen has the street. */
const hasStreet = system.windowSize().height / system.fontScale > 350

/** One step of signing in on a screen of its own. */
export const StepScreen = ({ stage, ...step }: StepProps & { stage: RideStage }) => (
  <View style={styles.screen}>
    {hasStreet && (
      <View aria-hidden pointerEvents="none" style={styles.ground}>
        <View style={styles.street}>
          <StreetPicture />
          <Ride stage={stage} />
        </View>
        <SafeArea edges={['bottom']} style={styles.road} />
      </View>
    )}
    <Step {...step} />
  </View>
)

/** The form moves out of the keyboard's way; the picture behind it stays where it is. */
const Step = KeyboardAvoidingHOC(({ backText, onBack, children }: StepProps) => (
  <SafeArea style={styles.step}>
    <TopNavigationBar backText={backText} customHandleBackNavigation={onBack} showProgress={false} />
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </SafeArea>
))

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  ground: { position: 'absolute', right: 0, bottom: 0, left: 0, overflow: 'hidden' },
  street: { ...column, aspectRatio: 360 / 210 },
  // The road goes on under the system's bar.
  road: { ...column, marginTop: -1, backgroundColor: Colors.deepGreen20 },
  step: { flex: 1 },
  content: { ...column, padding: H(24), paddingTop: V(28) },
})
