import type { PaymentStart } from '@/core/api/patientApi'
import { payments } from '@/platform/outside/payments'

/** Shows an order's payment over the app. false: it has none that this app can show, and is paid by its link. */
export function payInApp({ sdk_payload }: Pick<PaymentStart, 'sdk_payload'>): boolean {
  const payload = sdk_payload?.processor_sdk_payload
  if (!payload || !payments.isAvailable()) return false
  payments.process(JSON.stringify(payload))
  return true
}
