/*
 * Shows a page message with a retry button when slots couldn't be loaded, and chooses its words by
 * connectivity. Icon, button labels and event come from the `UNKNOWN` row of the lock errors,
 * while a lost connection replaces the title and text.
 */
import { StyleSheet, View } from 'react-native'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { LOCK_SLOT_ERRORS } from '@/features/slots/lockErrors'
import { PageMessage } from '@/ui/basics/PageMessage'
import { AppButton } from '@/ui/buttons/AppButton'
import { useFailedLoad, WITHOUT_CONNECTION } from '@/ui/failures/failedLoads'
import { V } from '@/ui/scale'
import { askSupportForOrder } from '@/ui/sheets/error/ErrorBottomSheet'
import { useConnectivity } from '@/ui/useConnectivity'

/**
 * Stands in the place of slots that couldn't be fetched. It isn't a sheet, which would keep the customer from leaving.
 */
export function SlotsFailed({ onTryAgain }: { onTryAgain: () => void }) {
  const { icon, title, description, ctaText, supportCtaText, event } = LOCK_SLOT_ERRORS.UNKNOWN
  // Just an exact `false` counts as offline. Any other value keeps the general words and the
  // support button.
  const isOffline = useConnectivity() === false
  const words = isOffline ? WITHOUT_CONNECTION : { title, text: description }
  // Gets the bare callback and not `tryAgain`, so a retry started from there doesn't send the
  // event for a pressed button.
  useFailedLoad(onTryAgain)

  function tryAgain() {
    sendToAllButFirebase(event)
    onTryAgain()
  }

  return (
    <PageMessage role="alert" picture={icon} {...words}>
      <View style={styles.buttons}>
        <AppButton type="primary" size="medium" label={ctaText} onPress={tryAgain} />
        {!isOffline && (
          <AppButton type="tertiary" size="medium" label={supportCtaText} onPress={askSupportForOrder} />
        )}
      </View>
    </PageMessage>
  )
}

const styles = StyleSheet.create({
  buttons: { gap: V(12), marginTop: V(16) },
})
