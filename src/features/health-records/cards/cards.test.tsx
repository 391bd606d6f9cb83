/*
 * Tests the record cards from the outside: it presses what a customer would press, then checks
 * what is on the screen, which requests went out and which events were broadcast. The cards stand
 * on a small stage, where show puts the first ones and redraw swaps them as a new list would. The
 * server either answers at once or holds its answers, so that a test can choose their order. The
 * customer's changes are kept by key outside the components, so each test uses keys of its own.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { useSyncExternalStore, type ReactNode } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { Doctor } from '@/core/api/doctorRecords'
import { logoutUser } from '@/core/auth/authSlice'
import { hideSnackbar, useShownSnackbar } from '@/core/messages/snackbar'
import { useShownToast } from '@/core/messages/toast'
import { createObservable } from '@/core/observable'
import { Consultation } from '@/features/health-records/cards/Consultation'
import { EventCard } from '@/features/health-records/cards/EventCard'
import { SelfTestCard } from '@/features/health-records/cards/SelfTestCard'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { broadcast, showScreen } from '@/testing/showScreen'
import { Text } from '@/ui/text/Text'

// Jest moves this above the imports, so the cards already load with the mock.
jest.mock('@/analytics/EventBroadcaster')

// Removes messages and events of the test before.
beforeEach(() => {
  // The message is kept outside the components, so it could outlast the screen of the test before.
  // Clearing the mocks empties their recorded calls but leaves them mocked.
  hideSnackbar()
  jest.clearAllMocks()
})

/**
 * Lives outside React, so that a test can change the cards while the screen stays mounted.
 */
const stage = createObservable<ReactNode>(null)

/**
 * Draws the texts of the snackbar and the toast beside the cards, so that a test finds either
 * message as plain text.
 */
const Stage = () => (
  <>
    {useSyncExternalStore(stage.subscribe, stage.current)}
    <Text>{useShownSnackbar()?.text}</Text>
    <Text>{useShownToast()?.text1}</Text>
  </>
)

/**
 * A card of the same type in the same place isn't mounted again but gets new props, just as in a
 * list that reuses its cards.
 */
const redraw = (cards: ReactNode) => act(async () => stage.set(cards))

/**
 * The stage is filled first, since it still holds the cards of the test before. A test passes its
 * own store if it has to dispatch to it.
 */
async function show(cards: ReactNode, store = freshStore()) {
  stage.set(cards)
  await showScreen(<Stage />, { name: 'HealthProfileRecordView', store })
}

/** The server's answers wait until the test sends them. */
function heldAnswers() {
  // Requests are held in the order in which they were sent, and the index picks one of them. So a
  // later request can be answered before an earlier one, but not before it has been sent.
  const held: ((answer: Answer) => void)[] = []
  const sent = pretendServer(() => new Promise(resolve => held.push(resolve)))
  return { sent, answer: (index: number, status: number) => act(async () => held[index]!([status, {}])) }
}

/**
 * The pattern wants at least one character after "Bookmark ", so the checkbox must also name its
 * record.
 */
const bookmark = () => screen.getByRole('checkbox', { name: /^Bookmark ./ })
const press = (name: string, role = 'button') =>
  fireEventAsync.press(screen.getByRole(role, { name: saying(name) }))

/**
 * Ends with the last press, not with the server's answer, so a test can look at the card in
 * between.
 */
async function deleteCard() {
  await press('More actions')
  await press('Delete', 'menuitem')
  await press('Yes, Delete')
}

/**
 * The two ids differ on purpose of the checks: a deletion must send 71, not 5.
 */
const aReport = (key: string) => ({
  key,
  id: 5,
  report_id: 71,
  is_internal_report: true,
  is_bookmarked: false,
})

test('a bookmark shows at once, and turns back to what is stored when it fails', async () => {
  const { sent, answer } = heldAnswers()
  const refreshTimeline = jest.fn()
  const report = aReport('bookmark')
  await show(<EventCard item={report} refreshTimeline={refreshTimeline} activeTab="all" />)

  await fireEventAsync.press(bookmark())
  expect(bookmark()).toBeChecked()
  await fireEventAsync.press(bookmark())
  expect(bookmark()).not.toBeChecked()
  // Each press sends its own request at once, without waiting for the answer to the one before.
  expect(sent.map(({ body }) => body)).toEqual([{ is_bookmarked: true }, { is_bookmarked: false }])

  // The second request fails first, so the server keeps the first one's value.
  await answer(1, 400)
  await answer(0, 200)
  // The last press cleared the box, but only the first request was stored, so the box is checked
  // again. For the same reason there is one refresh and one event, not two.
  expect(bookmark()).toBeChecked()
  expect(refreshTimeline.mock.calls).toEqual([['all', true]])
  expect(screen.getByText('Bookmark added')).toBeOnTheScreen()
  expect(broadcast(EventNames.healthRecordBookmarked)).toMatchObject([{ status: 'bookmarked' }])

  // This press would remove the stored bookmark. The server refuses, so the box stays checked.
  await fireEventAsync.press(bookmark())
  await answer(2, 500)
  expect(bookmark()).toBeChecked()
})

test('a bookmark follows newer lists, and also shows in an older one', async () => {
  pretendServer(() => [200, {}])
  const report = aReport('fetched')
  await show(<EventCard item={report} />)
  await fireEventAsync.press(bookmark())
  // A copy without askedAt doesn't count as newer than the press, so its false is overruled.
  await redraw(<EventCard item={{ ...report }} />)
  expect(bookmark()).toBeChecked()
  // This list was requested after the press had been saved, so its own value counts from here on.
  const later = { ...report, askedAt: Date.now() }
  await redraw(<EventCard item={{ ...later, is_bookmarked: true }} />)
  await redraw(<EventCard item={report} />)
  expect(bookmark()).toBeChecked()
  // The newer list says that the bookmark was removed elsewhere.
  await redraw(<EventCard item={later} />)
  expect(bookmark()).not.toBeChecked()
})

test('a report goes while it is being deleted, and comes back when that fails', async () => {
  const { sent, answer } = heldAnswers()
  await show(<EventCard item={aReport('deleted')} />)
  await deleteCard()
  // No answer has come yet. The card is hidden as soon as the deletion is confirmed.
  expect(screen.queryByText('Lab Report')).toBeNull()
  await answer(0, 500)
  expect(screen.getByText('Lab Report')).toBeOnTheScreen()
  expect(screen.getByText("Couldn't delete, Please try again")).toBeOnTheScreen()

  await deleteCard()
  await answer(1, 200)
  expect(screen.queryByText('Lab Report')).toBeNull()
  expect(sent[1]?.body).toEqual({ type: 'report', record_id: 71 })
  // Arrays must match in length too, so there is exactly one event for each attempt.
  expect(broadcast(EventNames.deleteRecordClicked)).toMatchObject([
    { status: 'failed', recordId: 71 },
    { status: 'deleted' },
  ])
})

test('after a lost answer, a report that isn’t there any more has been deleted', async () => {
  const { answer } = heldAnswers()
  await show(<EventCard item={aReport('lost')} />)
  // The first 404 comes when no answer has been lost, so it proves nothing and the report stays.
  // The 500 leaves open whether the server deleted the report, and that makes the next 404 count
  // as a success.
  for (const [index, status] of [404, 500].entries()) {
    await deleteCard()
    await answer(index, status)
    expect(screen.getByText('Lab Report')).toBeOnTheScreen()
  }
  await deleteCard()
  await answer(2, 404)
  expect(screen.queryByText('Lab Report')).toBeNull()
})

test('after a logout, no message tells of a deletion, and the next customer sends no event for it', async () => {
  const { answer } = heldAnswers()
  const store = freshStore()
  await show(<EventCard item={aReport('late')} />, store)
  await deleteCard()
  // The deletion is still waiting here, so its failure arrives after the session has ended.
  await act(async () => void store.dispatch(logoutUser()))
  await answer(0, 500)
  expect(screen.queryByText("Couldn't delete, Please try again")).toBeNull()
  expect(broadcast(EventNames.deleteRecordClicked)).toEqual([])
})

test('a report that the service could not find is not deleted', async () => {
  const sent = pretendServer(() => [200, {}])
  // Without a report_id there is nothing to name in a request. The deletion must fail by itself,
  // although the server would answer 200.
  await show(<EventCard item={{ key: 'unknown', id: 5 }} />)
  await deleteCard()
  expect(await screen.findByText("Couldn't delete, Please try again")).toBeOnTheScreen()
  expect(screen.getByText('Lab Report')).toBeOnTheScreen()
  expect(sent).toEqual([])
})

test('the customer’s changes to a record stay with it when the list reuses its card', async () => {
  pretendServer(() => [200, {}])
  const [first, second] = [aReport('first'), aReport('second')]
  await show(<EventCard item={first} />)
  await fireEventAsync.press(bookmark())
  await press('More actions')
  // The menu stays open while the same component gets another record.
  await redraw(<EventCard item={second} />)
  expect(bookmark()).not.toBeChecked()

  // The menu was opened for the first report.
  await press('Delete', 'menuitem')
  await press('Yes, Delete')
  // This is the second report. The deletion went to the first one, which is missing once it is
  // drawn again.
  expect(screen.getByText('Lab Report')).toBeOnTheScreen()
  await redraw(<EventCard item={first} />)
  expect(screen.queryByText('Lab Report')).toBeNull()
})

test('without a member a self test is changed without one', async () => {
  const sent = pretendServer(() => [200, {}])
  const timestamp = '2024-03-05T08:00:00'
  await show(<SelfTestCard item={{ key: 'test', id: 1, vital: 'blood-pressure', timestamp }} />)
  await fireEventAsync.press(bookmark())
  await deleteCard()
  // The whole body is compared, so a value for the member would fail here.
  expect(sent[0]?.body).toEqual({ recorded_at: timestamp, action: 'add' })
  // The time is the only parameter, with its colons escaped.
  expect(new URL(sent[1]!.address).search).toBe('?recorded_at=2024-03-05T08%3A00%3A00')
})

describe('a doctor', () => {
  const RAO: Doctor = { id: 1, name: 'Dr. Rao' }
  const SEN: Doctor = { id: 2, name: 'Dr. Sen' }
  // Both cards must share this one object, since a choice only counts for the sheet that was
  // opened by the press.
  const sheet = { current: { expand: jest.fn() } }

  // Two cards with the same choice and the same sheet, as in a list. The name keeps their keys
  // apart from those of the other test.
  const cards = (name: string, selectedDoctor?: Doctor) =>
    [1, 2].map(id => (
      <Consultation
        key={id}
        item={{ key: `${name}/${id}`, id }}
        selectedDoctor={selectedDoctor}
        doctorSheetRef={sheet}
      />
    ))
  const ask = (index: number) => fireEventAsync.press(screen.getAllByText('+ Add doctor')[index]!)

  test('goes to the card that was pressed last, once chosen after that', async () => {
    const sent = pretendServer(() => [200, {}])
    await show(cards('last', SEN))
    await ask(0)
    await ask(1)
    // Dr. Sen was chosen before the presses, so nothing is saved for them.
    expect(sent).toEqual([])
    await redraw(cards('last', RAO))
    // Both cards get Dr. Rao, but only the second one was pressed last. The consultation's id is
    // the last part but one of the address.
    expect(sent.map(({ address, body }) => [address.split('/').at(-2), body])).toEqual([
      ['2', { doctor_id: 1 }],
    ])
    expect(await screen.findByText('Dr. Rao')).toBeOnTheScreen()

    // The customer chooses the same doctor again.
    await ask(0)
    // A copy, since choices are compared as objects. The same object would look like no new
    // choice.
    await redraw(cards('last', { ...RAO }))
    expect(await screen.findAllByText('Dr. Rao')).toHaveLength(2)
  })

  test('is not shown when that could not be saved', async () => {
    pretendServer(() => [500, {}])
    await show(cards('refused'))
    await ask(0)
    await redraw(cards('refused', RAO))
    expect(await screen.findByText("Couldn't save, Please try again")).toBeOnTheScreen()
    // The doctor's name shows while it is being saved. After the refusal both cards offer the
    // choice again.
    expect(screen.getAllByText('+ Add doctor')).toHaveLength(2)
  })
})
