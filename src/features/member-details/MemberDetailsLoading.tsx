import { StyleSheet } from 'react-native'
import { LoadingCards } from '@/ui/loading/LoadingCards'

const MEMBERS = [100, 100, 100, 100, 100]

export const MemberDetailsLoading = () => <LoadingCards heights={MEMBERS} style={styles.page} />

const styles = StyleSheet.create({ page: { flex: 1, gap: 8, padding: 16 } })
