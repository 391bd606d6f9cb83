import { StyleSheet, View } from 'react-native'
import { LostOrder } from '@/features/order-tracking/tracker/pictures/LostOrder'
import { PageMessage } from '@/ui/basics/PageMessage'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { H, V } from '@/ui/scale'

type ErrorPageProps = {
  goHome: () => void
  /** Missing if another try can't help. */
  onRetry?: () => void
}

/** Shown in place of an order that couldn't be loaded. */
export function ErrorPage({ goHome, onRetry }: ErrorPageProps) {
  useFailedLoad(onRetry)
  return (
    <PageMessage
      role="alert"
      picture={<LostOrder width={H(220)} />}
      title="Sorry!"
      text="The requested page does not exist"
    >
      <View style={styles.button}>
        <SubmitButton buttonText="Go to Home" onSubmit={goHome} textStyle={styles.label} />
      </View>
      {onRetry && (
        <View style={styles.button}>
          <SubmitButton isSecondary buttonText="Try again" onSubmit={onRetry} textStyle={styles.label} />
        </View>
      )}
    </PageMessage>
  )
}

const styles = StyleSheet.create({
  button: { width: '80%', height: 55, marginTop: V(16) },
  label: { fontSize: H(16) },
})
