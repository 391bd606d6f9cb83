import { render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import type { OrderSummaryPageConfig } from '@/core/config/documents/orderSummaryPageConfig'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import { RefundCard } from '@/features/payment/trust/RefundCard'
import { ZeroCancelationCard } from '@/features/payment/trust/ZeroCancelationCard'

const left = { description: '{1} fee, {0} questions', variables: ['No'] }
const right = { description: 'Always ', variables: ['on time'] }
const refundPolicy = { enable: true, heading: 'Refunds', bulletPoints: ['In full.', 'Soon.'] }

test.each<[string, OrderSummaryPageConfig, string]>([
  [
    'both',
    { trustMarkers: { enable: true, left, right }, refundPolicy },
    'No fee,  questionsAlways on timeRefunds• In full.• Soon.',
  ],
  [
    'neither, switched off',
    { trustMarkers: { enable: false, left, right }, refundPolicy: { ...refundPolicy, enable: false } },
    '',
  ],
  ['neither, unheard of', {}, ''],
])('the configured promises: %s', (_what, document, text) => {
  jest.replaceProperty(RemoteConfigDefaults, 'ORDER_SUMMARY_PAGE_CONFIG', document)
  render(
    <View testID="promises">
      <ZeroCancelationCard />
      <RefundCard />
    </View>,
  )
  expect(screen.getByTestId('promises')).toHaveTextContent(text)
})
