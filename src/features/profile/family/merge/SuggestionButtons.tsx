import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppButton } from '@/ui/buttons/AppButton'
import { H } from '@/ui/scale'

type SuggestionButtonsProps = {
  /** Whom the suggestion is about. */
  name?: string
  left: { label: string; onPress: () => void }
  right: { label: string; onPress: () => void; disabled: boolean; leftIcon?: ReactNode }
}

/** The two buttons under a suggested merge, and under the question whether to dismiss it. */
export const SuggestionButtons = ({ name, left, right }: SuggestionButtonsProps) => (
  <View style={styles.row}>
    <AppButton type="tertiary" size="small" subject={name} {...left} shadowStyle={styles.left} {...filling} />
    <AppButton
      type="primary"
      size="medium"
      subject={name}
      {...right}
      shadowStyle={[styles.right, right.disabled && styles.dimmed]}
      {...filling}
    />
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: H(10) },
  left: { width: '34%' },
  right: { width: 'auto', flex: 1 },
  dimmed: { opacity: 0.5 },
  button: { width: '100%', flexGrow: 1 },
  content: { marginHorizontal: H(6) },
})

const filling = { buttonStyle: styles.button, buttonContentWrapperStyle: styles.content }
