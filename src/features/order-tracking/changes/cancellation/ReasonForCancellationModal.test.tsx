/*
 * Runs the cancellation dialog against a pretended server and compares the reason that reaches the
 * owner with the one that reaches analytics. `show` prepares a new store, the server's answers and
 * the dialog inside ReasonsProvider; `pick` and `write` then act as the customer.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { ReasonForCancellationModal } from '@/features/order-tracking/changes/cancellation/ReasonForCancellationModal'
import { ReasonsProvider } from '@/features/order-tracking/ReasonsProvider'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

jest.mock('@/analytics/mixpanelEvents')

/**
 * Must equal the text of the row that the dialog adds itself, because `pick` finds rows by their
 * accessible name.
 */
const OTHER = 'Reason not listed here'
const onProceed = jest.fn()
const proceedButton = () => screen.getByRole('button', { name: 'Proceed' })
const pick = (name: string) => fireEvent.press(screen.getByRole('radio', { name }))
const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Your reason'), text)

beforeEach(() => jest.clearAllMocks())

function show(reasons: Answer) {
  freshStore()
  // The address ending in reason_type=2 gets the answer under test; other requests succeed with an
  // empty list.
  pretendServer(({ address }) => (address.endsWith('reason_type=2') ? reasons : [200, []]))
  render(<ReasonForCancellationModal visible orderId="BLR1" onProceed={onProceed} onClose={() => {}} />, {
    wrapper: ReasonsProvider,
  })
}

test('an order is cancelled for a reason of the list, or one of the customer’s own', async () => {
  show([200, [{ id: 201, reason: 'I booked by mistake' }]])
  await screen.findByText('I booked by mistake')
  expect(proceedButton()).toBeDisabled()
  pick(OTHER)
  write('Forgotten again')
  pick('I booked by mistake')
  fireEvent.press(proceedButton())
  pick(OTHER)
  // Picking a listed reason has emptied the field, so 'Forgotten again' must not come back.
  expect(screen.getByLabelText('Your reason')).toHaveProp('value', '')
  write('  My mother is ill \n')
  fireEvent.press(proceedButton())

  expect(onProceed.mock.calls).toEqual([['I booked by mistake'], ['My mother is ill']])
  // Analytics gets the fixed label in place of the customer's own words, which go to `onProceed`
  // alone.
  expect(jest.mocked(MixpanelInstanceEvent).mock.calls).toEqual(
    ['I booked by mistake', OTHER].map(reason => ['Order Cancelled', { oms_request_id: 'BLR1', reason }]),
  )
})

test('without a list the customer’s own words are needed', () => {
  show([500])
  // The failed request leaves one row, the one for own words, and blanks typed there don't count
  // as a reason.
  expect(screen.getAllByRole('radio')).toHaveLength(1)
  pick(OTHER)
  write('  ')
  expect(proceedButton()).toBeDisabled()
})
