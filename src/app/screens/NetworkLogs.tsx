import { useNavigation } from '@react-navigation/native'
import { useState, useSyncExternalStore } from 'react'
import { FlatList, ScrollView, StyleSheet, View } from 'react-native'
import { requestLog, type LoggedRequest } from '@/core/http/requestLog'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SafeArea } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

/** The requests that the app has sent since this hidden screen was opened; secrets in them are masked. */
export function MyScreen() {
  const navigation = useNavigation()
  const requests = useSyncExternalStore(requestLog.subscribe, requestLog.requests)
  return (
    <SafeArea style={styles.screen}>
      <Text role="button" style={styles.back} onPress={() => navigation.canGoBack() && navigation.goBack()}>
        Back
      </Text>
      <FlatList
        data={[...requests].reverse()}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <RequestRow request={item} />}
        ListEmptyComponent={<Text style={styles.empty}>No request since this page was opened.</Text>}
      />
    </SafeArea>
  )
}

function RequestRow({ request }: { request: LoggedRequest }) {
  const [isOpen, setOpen] = useState(false)
  const { method, address, status, durationMs, sent, answer } = request
  const outcome = status === undefined ? '…' : status || 'No answer'
  const hasFailed = status === 0 || Number(status) >= 400
  return (
    <View style={styles.row}>
      <BasePressable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} customStyle={styles.summary}>
        <Text style={[styles.status, hasFailed && styles.failed]}>{outcome}</Text>
        <View style={styles.address}>
          <Text style={styles.text}>{`${method} ${address}`}</Text>
          {durationMs !== undefined && <Text style={styles.duration}>{`${durationMs} ms`}</Text>}
        </View>
      </BasePressable>
      {isOpen && (
        <ScrollView horizontal contentContainerStyle={styles.bodies}>
          {sent && <Text selectable style={styles.body}>{`Sent\n${sent}`}</Text>}
          {answer && <Text selectable style={styles.body}>{`Answer\n${answer}`}</Text>}
        </ScrollView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  back: { alignSelf: 'flex-start', padding: 10, margin: 10 },
  empty: { padding: 20, color: Colors.stone },
  row: { borderTopWidth: 1, borderTopColor: Colors.fog },
  summary: { flexDirection: 'row', gap: 12, minHeight: 44, padding: 12 },
  status: { minWidth: 36, fontFamily: Fonts.manropeBold, fontSize: 13, color: Colors.deepGreen100 },
  failed: { fontFamily: Fonts.manropeBold, color: Colors.red100 },
  address: { flex: 1, gap: 2 },
  text: { fontFamily: Fonts.manropeMedium, fontSize: 13 },
  duration: { fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.stone },
  bodies: { gap: 24, paddingHorizontal: 12, paddingBottom: 12 },
  body: { fontFamily: Fonts.manropeMedium, fontSize: 12 },
})
