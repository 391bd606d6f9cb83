/*
 * Fills the whole screen with a picture, a text and one or two buttons. The texts and the
 * permission to skip come from the remote configuration, while the picture, the store link and the
 * way onward come from the caller. "Update app" opens the link and leaves this screen in place.
 * "Skip for now" first stores the skip and then tells the caller.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { storeSkippedUpdate } from '@/core/update/forced/skippedUpdate'
import { links } from '@/platform/device/other-apps/links'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { SafeArea } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

type UpdateAppProps = {
  /** Called after the skip has been stored. */
  onSkipUpdate: () => void
  /** The app's page in the store. */
  link: string
  /**
   * Drawn centred above the texts, in the part that scrolls.
   */
  img: ReactNode
}

/** Shown in place of the app if its version is too old to be used. */
export function UpdateApp({ onSkipUpdate, link, img }: UpdateAppProps) {
  const { remoteConfig, configKeys } = useRemoteConfig()
  // Without a document or its details the fallback is an empty object: the texts stay blank and
  // the skip button is hidden.
  const { enableSkip, title, description } =
    remoteConfig[configKeys.APP_UPDATE_CONFIG]?.updateScreenDetails ?? {}

  const isLow = useWindowDimensions().height < 700
  // Layout events leave out margins, so the space below the buttons is passed in: the inset plus
  // the bottom margin. With an inset of 34 that is 50.
  const measureButtons = useMeasuredBar(useSafeAreaInsets().bottom + EDGE)

  // A link that can't be opened is ignored, and the customer can press again.
  const openStore = () => void links.open(link).catch(() => undefined)
  // The caller hears of the skip only if the promise fulfils, so storeSkippedUpdate must not
  // reject when the phone can't store anything.
  const skip = () => void storeSkippedUpdate().then(onSkipUpdate)

  return (
    <SafeArea style={styles.screen}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.column, isLow && styles.lowColumn]}
      >
        <View style={styles.picture}>{img}</View>
        <View style={styles.texts}>
          <Text style={styles.title} accessibilityRole="header">
            {title}
          </Text>
          <Text style={styles.description}>{description?.trim()}</Text>
        </View>
      </ScrollView>
      <View onLayout={measureButtons} style={styles.buttons}>
        <View style={styles.button}>
          <SubmitButton buttonText="Update app" onSubmit={openStore} />
        </View>
        {enableSkip === true && (
          <View style={styles.button}>
            <SubmitButton
              buttonText="Skip for now"
              isSecondary
              onSubmit={skip}
              buttonStyle={styles.skip}
              textStyle={styles.skipText}
            />
          </View>
        )}
      </View>
    </SafeArea>
  )
}

const GREY = Colors.flint
/**
 * Used both as the buttons' bottom margin and in the measured space, so the two stay equal.
 */
const EDGE = 16

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  column: { flexGrow: 1, paddingTop: EDGE, paddingBottom: 24, gap: 32 },
  // The picture has blank edges of its own.
  lowColumn: { paddingTop: 0, paddingBottom: 0, gap: 16 },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', minWidth: 257, minHeight: 240 },
  texts: { paddingHorizontal: 32, gap: 12 },
  title: { fontSize: 20, lineHeight: 28, textAlign: 'center', fontFamily: Fonts.montserratSemiBold },
  description: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: GREY },
  buttons: { marginTop: 8, marginHorizontal: 50, marginBottom: EDGE, gap: 16 },
  button: { minHeight: 60 },
  skip: { borderColor: GREY },
  skipText: { color: GREY, fontSize: 16 },
})
