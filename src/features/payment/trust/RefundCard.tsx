import { StyleSheet, View } from 'react-native'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export function RefundCard() {
  const policy = useRemoteConfig().remoteConfig.ORDER_SUMMARY_PAGE_CONFIG?.refundPolicy
  if (!policy?.enable) return null
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.heading}>
        {policy.heading}
      </Text>
      {policy.bulletPoints?.map((point, index) => (
        <Text key={index} style={styles.point}>
          {`• ${point}`}
        </Text>
      ))}
    </View>
  )
}

const text = { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18), color: Colors.slate }

const styles = StyleSheet.create({
  card: {
    gap: H(6),
    marginTop: V(24),
    marginHorizontal: H(16),
    padding: H(16),
    borderRadius: 12,
    backgroundColor: Colors.grey10,
  },
  heading: { ...text, fontFamily: Fonts.manropeBold, fontSize: H(13), textDecorationLine: 'underline' },
  point: text,
})
