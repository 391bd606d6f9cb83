import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type PageMessageProps = Pick<ViewProps, 'role' | 'style'> & {
  picture: ReactNode
  title: string
  text: string
  /** Buttons for the customer's next step. */
  children?: ReactNode
}

/** Tells one thing in the middle of a page that has nothing else to show. */
export const PageMessage = ({ role, style, picture, title, text, children }: PageMessageProps) => (
  <View role={role} style={[styles.page, style]}>
    {picture}
    <Heading style={styles.title}>{title}</Heading>
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: V(8),
    padding: H(24),
    backgroundColor: Colors.white,
  },
  title: { marginTop: V(8), textAlign: 'center' },
  text: { maxWidth: 320, color: Colors.grey80, fontSize: H(14), lineHeight: H(21), textAlign: 'center' },
})
