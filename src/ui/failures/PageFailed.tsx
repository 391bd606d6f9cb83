import { StyleSheet, View } from 'react-native'
import { PageMessage } from '@/ui/basics/PageMessage'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { useFailedLoad, WITHOUT_CONNECTION } from '@/ui/failures/failedLoads'
import { FailurePicture } from '@/ui/failures/FailurePicture'
import { H, V } from '@/ui/scale'
import { useConnectivity } from '@/ui/useConnectivity'

type PageFailedProps = {
  onRetry: () => void
  /** Missing where nothing lies behind the page. */
  onBack?: () => void
  /** The page has its data, but drawing it failed. So the connection isn't the reason. */
  hasCrashed?: boolean
}

const OUR_FAULT = {
  title: 'Something went wrong',
  text: 'We couldn’t show this page. The fault is on our side, and another try often helps.',
}

/**
 * In place of a page that could not be loaded or drawn. It needs no provider, so that it can stand in for the whole app.
 */
export function PageFailed({ onRetry, onBack, hasCrashed = false }: PageFailedProps) {
  useFailedLoad(onRetry)
  const isOffline = useConnectivity() === false
  return (
    <PageMessage
      role="alert"
      picture={<FailurePicture width={200} />}
      {...(isOffline && !hasCrashed ? WITHOUT_CONNECTION : OUR_FAULT)}
    >
      <View style={styles.buttons}>
        <SubmitButton
          buttonText="Try again"
          onSubmit={onRetry}
          buttonStyle={styles.button}
          textStyle={styles.label}
        />
        {onBack && (
          <SubmitButton
            buttonText="Go back"
            onSubmit={onBack}
            isSecondary
            buttonStyle={styles.button}
            textStyle={styles.label}
          />
        )}
      </View>
    </PageMessage>
  )
}

const styles = StyleSheet.create({
  buttons: { width: H(220), gap: V(12), marginTop: V(16) },
  button: { height: 'auto', minHeight: 48 },
  label: { fontSize: H(16) },
})
