import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { AddressesScreen } from '@/features/profile/addresses/AddressesScreen'
import { SavedAddressBottomSheet } from '@/features/profile/addresses/SavedAddressBottomSheet'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

const sheet = createRef<SheetMethods>()
const Sheet = () => <SavedAddressBottomSheet addressSheetRef={sheet} />

beforeAll(loadSheets)

test.each([
  ['the screen', AddressesScreen],
  ['the sheet', Sheet],
])('addresses that don’t come don’t look like an empty list: %s can ask again', async (_name, Content) => {
  pretendServer(() => [500])
  await showScreen(<Content />, { name: 'Addresses' })
  await act(async () => sheet.current?.snapToIndex(0))
  expect(await screen.findByText('We couldn’t load your addresses.')).toBeVisible()
  expect(screen.queryByText('No Address Added Yet')).toBeNull()
  expect(screen.queryByLabelText('Loading')).toBeNull()

  const home = { id: 1, label: 'home', address: '8, Temple View', city: 'Bengaluru' }
  pretendServer(() => [200, { data: [home] }])
  await fireEventAsync.press(screen.getByText('Try again'))
  expect(await screen.findByText('Bengaluru')).toBeVisible()
  expect(screen.queryByText('Try again')).toBeNull()
})

test('while the addresses load, the sheet doesn’t look empty', async () => {
  pretendServer(() => new Promise<never>(() => {}))
  await showScreen(<Sheet />, { name: 'Addresses' })
  await act(async () => sheet.current?.snapToIndex(0))
  expect(await screen.findByLabelText('Loading')).toBeVisible()
})

test.each<[string, Answer]>([
  ['deleted', [200, {}]],
  ['that the company no longer has', [404]],
])('after a question an address %s is gone, though the list can’t be fetched again', async (_name, PATCH) => {
  const homes = ['Bengaluru', 'Mysuru'].map((city, id) => ({ id: id + 1, label: 'home', city }))
  pretendServer(() => [200, { data: homes }])
  await showScreen(<Sheet />, { name: 'Addresses' })
  await act(async () => sheet.current?.snapToIndex(0))
  await screen.findByText('Mysuru')
  const sent = pretendServer(({ method }) => (method === 'PATCH' ? PATCH : [500]))
  await fireEventAsync.press(screen.getAllByText('Delete')[0]!)
  await fireEventAsync.press(screen.getByText('CANCEL'))
  expect(sent).toEqual([])
  await fireEventAsync.press(screen.getAllByText('Delete')[0]!)
  await fireEventAsync.press(screen.getByText('DELETE'))
  expect(screen.queryByText('Bengaluru')).toBeNull()
  expect(screen.getByText('Mysuru')).toBeVisible()
})

test('while one address is being deleted, no question is asked about another', async () => {
  let homes = ['Bengaluru', 'Mysuru'].map((city, id) => ({ id: id + 1, label: 'home', city }))
  let isDeleted = (_answer: Answer) => {}
  const sent = pretendServer(({ method }) =>
    method === 'PATCH' ? new Promise(resolve => (isDeleted = resolve)) : [200, { data: homes }],
  )
  await showScreen(<Sheet />, { name: 'Addresses' })
  await act(async () => sheet.current?.snapToIndex(0))
  await screen.findByText('Mysuru')
  const pressDelete = (index: number) => fireEventAsync.press(screen.getAllByText('Delete')[index]!)
  await pressDelete(0)
  await fireEventAsync.press(screen.getByText('DELETE'))
  await pressDelete(1)
  expect(screen.queryByText('DELETE')).toBeNull()

  homes = homes.slice(1)
  await act(async () => isDeleted([200, {}]))
  await pressDelete(0)
  await fireEventAsync.press(screen.getByText('DELETE'))
  expect(sent.filter(({ method }) => method === 'PATCH').map(({ body }) => body)).toMatchObject([
    { id: 1, is_deleted: true },
    { id: 2, is_deleted: true },
  ])
})
