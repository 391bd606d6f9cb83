/*
 * Checks the invoice page and the invoice sheet against a pretended server. Both share the cases
 * for a filled list and for a pending answer, while failures are tested on the page. The fixtures
 * cover a file with a name, one that needs a made-up name, and one with neither name nor date.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { createRef } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { Toast } from '@/core/messages/toast'
import { Invoices } from '@/features/profile/invoices/Invoices'
import { PrescriptionBottomSheet } from '@/features/profile/invoices/PrescriptionBottomSheet'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

jest.mock('@/analytics/EventBroadcaster')

const named = { id: 1, file_name: 'INV-71018341.pdf', created_at: '2024-03-04T09:00:00' }
const unnamed = { id: 2, created_at: '2024-03-05T09:00:00', invoice_url: 'https://files.example/2.pdf' }
const INVOICES = {
  'Mar 2024': [named, { ...unnamed, doctor_name: 'Anil Rao' }],
  // The groups aren't in the order of their dates, and this invoice has no date.
  'Apr 2024': [{ id: 3, file_name: null }],
}

const sheet = createRef<SheetMethods>()
const Sheet = () => <PrescriptionBottomSheet prescriptionSheetRef={sheet} />

/**
 * The server gives this same answer to each request until a test replaces it. The capital letter
 * of `Content` makes JSX take it as a component.
 */
const show = (content: typeof Invoices, answer: Answer) => {
  pretendServer(() => answer)
  const Content = content
  return showScreen(<Content />, { name: 'InvoiceScreen', leadsTo: ['RecordView'] })
}

test.each([
  ['the screen', Invoices, 'File'],
  ['the sheet', Sheet, 'Prescription'],
])('%s lists the invoices as they came and hands one to the viewer', async (_name, content, label) => {
  await show(content, [200, { result: { invoices: INVOICES } }])
  // Opens the sheet halfway. For the page the ref is still null, and this does nothing.
  await act(async () => sheet.current?.snapToIndex(0))

  const ownName = `${label}_05.03.2024_Anil Rao`
  await screen.findByText(ownName)
  // The pattern heeds case, so the title "Invoices" isn't taken for a name. The third invoice has
  // no file name, date or doctor, which leaves the bare label.
  const names = screen.getAllByText(/^(INV|File|Prescription)/).map(({ props }) => props.children)
  expect(names).toEqual(['INV-71018341.pdf', ownName, label])
  // Three invoices but two dates: the one without a date must not get an empty line.
  expect(screen.getAllByText(/^\d\d \w{3}, \d{4}$/).map(({ props }) => props.children)).toEqual([
    '04 Mar, 2024',
    '05 Mar, 2024',
  ])

  await fireEventAsync.press(screen.getByText(ownName))
  // The record goes on with its own fields, plus the type and the name that was shown.
  expect(openRoutes()?.at(-1)).toEqual({
    name: 'RecordView',
    params: {
      record: { ...unnamed, doctor_name: 'Anil Rao', type: 'invoices', name: ownName },
      enableNewFlow: false,
      onEditSuccessScreen: 'HealthRecords',
    },
  })
})

test.each([
  ['the screen', Invoices],
  ['the sheet', Sheet],
])('%s doesn’t look empty before the invoices have come', async (_name, Content) => {
  // Replaced by the promise's `resolve` once the request is made, so the test decides when the
  // answer comes.
  let answer = (_: Answer) => {}
  pretendServer(() => new Promise<Answer>(resolve => (answer = resolve)))
  await showScreen(<Content />, { name: 'InvoiceScreen' })
  await act(async () => sheet.current?.snapToIndex(0))
  expect(screen.queryByLabelText('No invoices yet')).toBeNull()
  // An answer without any group counts as empty, since `every` is true for an empty array.
  await act(async () => answer([200, { result: { invoices: {} } }]))
  expect(await screen.findByLabelText('No invoices yet')).toBeVisible()
})

test.each<[string, Answer]>([
  ['a refusal', [500]],
  ['an answer without invoices', [200, { result: {} }]],
])('after %s the screen tells that the invoices are missing, and can ask again', async (_name, answer) => {
  const showToast = jest.spyOn(Toast, 'show').mockImplementation()
  await show(Invoices, answer)
  await waitFor(() =>
    expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ text1: 'Failed to fetch invoices' })),
  )
  // The visit is reported even though loading failed.
  expect(broadcast(EventNames.pageVisit)).toContainEqual({ pageName: 'Invoice Page', userType: 'New User' })

  pretendServer(() => [200, { result: { invoices: INVOICES } }])
  await fireEventAsync.press(screen.getByText('Try again'))
  expect(await screen.findByText('INV-71018341.pdf')).toBeVisible()
  expect(screen.queryByText('Try again')).toBeNull()
})
