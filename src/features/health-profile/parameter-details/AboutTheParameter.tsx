import { ScrollView, StyleSheet, View } from 'react-native'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { meaningsOf } from '@/features/health-profile/parameter-details/parameterTexts'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useEdgeInset } from '@/ui/SafeArea'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

export function AboutTheParameter({ detail }: { detail: InvestigationEntry['master_investigation_detail'] }) {
  const meanings = meaningsOf(detail)
  const paddingBottom = useEdgeInset('bottom') + 20
  if (meanings.length === 0) return <Text style={styles.nothing}>{'No information available '}</Text>
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom }]}>
      <Heading style={styles.heading}>What this means for you</Heading>
      <View style={styles.box}>
        {meanings.map(({ title, range, text, isNormal }) => (
          <View key={title} style={styles.meaning}>
            <Text style={styles.range}>
              <Text style={[styles.title, isNormal ? styles.normal : styles.abnormal]}>{title}</Text>
              {range}
            </Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20 },
  heading: { marginBottom: 12, fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 22 },
  box: { gap: 20, padding: 16, borderRadius: 12, backgroundColor: Colors.white },
  meaning: { gap: 4 },
  title: { fontFamily: Fonts.manropeBold },
  abnormal: { color: Colors.red100 },
  normal: { color: Colors.deepGreen100 },
  range: { fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  text: { fontFamily: Fonts.manropeMedium, fontSize: 14, lineHeight: 22, color: Colors.grey80 },
  nothing: { marginTop: 40, color: Colors.grey80, textAlign: 'center' },
})
