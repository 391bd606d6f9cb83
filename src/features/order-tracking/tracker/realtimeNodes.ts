import { realtimeDatabase } from '@/platform/outside/realtimeDatabase'
import type { RealtimeValue } from '@/platform/outside/realtimeDatabase.types'

const nodeAt = (path: string) => ({
  read: () => realtimeDatabase.read(path),
  watch: (listener: (value: RealtimeValue) => void) => realtimeDatabase.watch(path, listener),
})

/** This value changes whenever the order does. The order's token opens it without signing in. */
export const getPublicOrderDetails = (orderToken: string) => nodeAt(`/orders/${orderToken}`)

/** Whether the order tracker says when reports will be ready. */
export const getShowReportTat = () => nodeAt('/appData/patient/showReportTat')
