import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { FailurePicture } from '@/ui/failures/FailurePicture'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SectionFailedProps = {
  text?: string
  /** Missing where another try can't help. */
  onRetry?: () => void
}

/** In place of one part of a page that is missing. The rest of the page goes on around it. */
export function SectionFailed({ text = 'We couldn’t show this part.', onRetry }: SectionFailedProps) {
  useFailedLoad(onRetry)
  return (
    <View style={styles.card}>
      <FailurePicture width={70} />
      <Text style={styles.text}>{text}</Text>
      {onRetry && (
        <BasePressable onPress={onRetry} customStyle={styles.button}>
          <Text style={styles.label}>Try again</Text>
        </BasePressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    marginHorizontal: H(16),
    padding: H(8),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: H(16),
    backgroundColor: Colors.white,
  },
  text: { flex: 1, color: Colors.grey80, fontSize: H(13), lineHeight: H(19) },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: H(14),
    borderRadius: H(10),
    backgroundColor: Colors.orange10,
  },
  label: { color: Colors.grey100, fontFamily: Fonts.montserratSemiBold, fontSize: H(13) },
})
