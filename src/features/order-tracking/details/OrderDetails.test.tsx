/*
 * Tests the order details screen against a pretended server, from loading to opening an invoice,
 * and the two helpers that write the address line and the age line. The screen tests go through
 * `show`, which sets the server's answer before the screen appears and hands back the list of
 * requests sent.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { fireEventAsync, screen } from '@testing-library/react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { OrderKey } from '@/core/api/orderRecords'
import * as snackbar from '@/core/messages/snackbar'
import { OrderDetails } from '@/features/order-tracking/details/OrderDetails'
import { addressLine, ageAndGender } from '@/features/order-tracking/details/orderTexts'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { openRoutes, showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/mixpanelEvents')

/**
 * The confirmed time has no zone and must be read as UTC: 04:30 plus 5:30 is 10:00 AM in India on
 * 2nd May, the text that the first test expects.
 */
const TIMES = {
  preferred_collection_time: '2024-05-01T04:30:00Z',
  // The services leave the zone out at times.
  confirmed_collection_time: '2024-05-02T04:30:00',
}
/**
 * The first patient's invoice is null, so the second patient must get the second entry of
 * `invoices`. The names come in capitals and in small letters, to show that both are put into
 * title case.
 */
const ORDER = {
  id: 'BLR7',
  status: 'confirmed',
  customer_details: {},
  total_price: 718.5,
  collection_time: [TIMES],
  address: [{ address: '14, Magnolia Court', autofillLocation: 'Indiranagar', pincode: 560038 }],
  patient_information: [
    { patientName: 'MEERA RAGHAVAN', patientAge: '41', patientGender: 'female', tests: { tests: [] } },
    {
      patientName: 'arjun nair',
      tests: { tests: [{ name: 'Urea', test_price: 349 }], textPrescription: 'Call me first' },
    },
  ],
  invoices: [null, { publicFileUrl: 'https://pay.example/x/INVOICE/00123?token=a%3D' }],
}

const Screen = () => <OrderDetails navigation={useNavigation()} route={useRoute() as never} />

/**
 * Requests with '/invoice/' in their address get a file's link. All others get the given answer.
 */
function show(order: Answer, params: Partial<OrderKey> = { id: 'BLR7', token: 'secret' }) {
  const sent = pretendServer(({ address }) =>
    address.includes('/invoice/') ? [200, { invoice_url: 'https://files.example/123.pdf' }] : order,
  )
  const leadsTo = ['RecordView' as const]
  return showScreen(<Screen />, { name: 'OrderDetails', params, leadsTo }).then(() => sent)
}

test('an order is shown with its patients, and the invoice of the second one opens', async () => {
  const sent = await show([200, { data: ORDER }])
  // The button appears only after the invoice's link has been fetched, so finding it also means
  // that the last request was the one for the invoice.
  const button = await screen.findByRole('button', { name: /^View \/ Download Invoice/ })
  const texts = ['BLR7', '₹718.5', 'Thu, 2nd May  |  10:00 AM', '14, Magnolia Court, Indiranagar - 560038']
  const patients = ['Meera Raghavan', '41 Years | Female', 'Arjun Nair', '1. Urea', '₹349', 'Call me first']
  for (const text of [...texts, ...patients]) expect(screen.getByText(text)).toBeOnTheScreen()
  // The id is taken from the end of the stored link's path without its leading zeros, 00123 to
  // 123, and the token stays encoded.
  expect(sent.at(-1)?.address).toMatch(/\/invoice\/123\/\?token=a%3D$/)

  await fireEventAsync.press(button)
  // Index 1 is reported as 2, since the event counts patients from one.
  expect(MixpanelInstanceEvent).toHaveBeenCalledWith('Order Details - View Invoice For 2')
  expect(openRoutes()?.at(-1)?.params).toEqual({
    record: { type: 'invoices', url: 'https://files.example/123.pdf', name: 'Invoice' },
    enableNewFlow: false,
    onEditSuccessScreen: 'HealthRecords',
  })
})

/**
 * The failing case below passes this very array, while the others spread it into new ones. The
 * last check of that test tells them apart by identity.
 */
const NUMBER = ['Request ID #']
test.each<[string, Answer, string[]]>([
  [
    'one that waits for its confirmation',
    [200, { data: { ...ORDER, status: 'initiated', total_price: 0, address: [] } }],
    [...NUMBER, 'Preferred collection time'],
  ],
  [
    'one whose confirmed time is none',
    [200, { data: { ...ORDER, collection_time: [{ ...TIMES, confirmed_collection_time: 'soon' }] } }],
    [...NUMBER, 'Total Amount', 'Address'],
  ],
  ['one that can’t be loaded', [500], NUMBER],
])('of %s only the known facts show', async (_name, answer, expected) => {
  const tell = jest.spyOn(snackbar, 'toastAlertMessage').mockImplementation()
  // Spying again on the same function can give back the same spy, with the calls of the row
  // before.
  tell.mockClear()
  await show(answer)
  await screen.findByText('Patients & Invoices')
  const headings = /^(Request ID #|Total Amount|Preferred collection time|Collection time|Address)$/
  // Comparing the whole list of headings also proves which ones are absent, and checks their
  // order.
  expect(screen.getAllByText(headings).map(({ props }) => props.children)).toEqual(expected)
  expect(tell.mock.calls).toEqual(expected === NUMBER ? [['Failed to load order details']] : [])
})

test('an order that didn’t come can be asked for again', async () => {
  await show([500])
  const tryAgain = await screen.findByText('Try again')
  // The server is replaced only after the failure is on screen, so the good answer can come only
  // from the retry.
  pretendServer(() => [200, { data: ORDER }])
  await fireEventAsync.press(tryAgain)
  expect(await screen.findByText('Meera Raghavan')).toBeVisible()
  expect(screen.queryByText('Try again')).toBeNull()
})

// Separators appear only between parts that exist: no comma without a locality, no dash without a
// pincode.
test.each([
  [{}, ''],
  [{ address: '14, Magnolia Court', pincode: '560038' }, '14, Magnolia Court - 560038'],
  [{ autofill_location: 'Indiranagar' }, 'Indiranagar'],
])('the address line of %j', (address, line) => expect(addressLine(address)).toBe(line))

// The age may be a number or a text. Only 1 gives 'Year', and an empty age takes its separator
// with it.
test.each([
  [{ patientAge: 1, patientGender: 'MALE' }, '1 Year | Male'],
  [{ patientAge: '2' }, '2 Years'],
  [{ patientAge: '', patientGender: 'other' }, 'Other'],
])('age and gender of %j', (patient, line) => expect(ageAndGender(patient)).toBe(line))
