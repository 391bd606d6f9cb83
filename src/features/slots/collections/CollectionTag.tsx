import { StyleSheet, View } from 'react-native'
import type { PreRequisiteIcon } from '@/features/cart/pictures/preRequisites'
import { SlotColors } from '@/features/slots/colors'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type CollectionTagProps = {
  message: string
  /** Replaces the first placeholder of the message, "{0}". Without a placeholder it stands at the end. */
  variable?: string
  icon?: PreRequisiteIcon
  type?: 'Small' | 'Medium'
  /** As wide as its container, instead of its text. */
  block?: boolean
}

/** One condition of a collection, such as fasting. */
export function CollectionTag({ message, variable = '', icon: Icon, type, block }: CollectionTagProps) {
  const [beginning, ...rest] = message.split(/\{\d+\}/)
  const isSmall = type === 'Small'
  return (
    <View style={[styles.tag, isSmall && styles.smallTag, block && styles.block]}>
      {Icon && <Icon size={H(16)} />}
      <Text style={isSmall ? styles.smallText : styles.text}>{[beginning, variable, ...rest].join('')}</Text>
    </View>
  )
}

const text = { flexShrink: 1, color: SlotColors.tagInk, fontSize: H(12) }

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    paddingHorizontal: H(12),
    paddingVertical: H(10),
    borderRadius: H(12),
    backgroundColor: SlotColors.tagGround,
  },
  smallTag: { gap: H(6), paddingHorizontal: H(8), paddingVertical: H(6), borderRadius: H(8) },
  block: { alignSelf: 'stretch' },
  text: { ...text, lineHeight: H(18) },
  smallText: { ...text, lineHeight: H(16) },
})
