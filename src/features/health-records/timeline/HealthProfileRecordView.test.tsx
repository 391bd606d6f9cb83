import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { useShownSnackbar } from '@/core/messages/snackbar'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { HealthProfileRecordView } from '@/features/health-records/timeline/HealthProfileRecordView'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { openRoutes, showScreen } from '@/testing/showScreen'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')

const ASHA = { id: 11, name: 'Asha Rao', relationship: 'self', gender: 'f', age: 34 }
const MEERA = { id: 12, name: 'Meera Rao', relationship: 'child', gender: 'f', age: 0 }

const FAMILY: Answer = [200, { members: [ASHA, MEERA] }]
let family = FAMILY
let deletion: Answer
beforeEach(() => {
  family = FAMILY
  deletion = [200, {}]
})

/** A timeline of consultations, one for each of the notes. */
const consultations = (...notes: string[]): Answer => [
  200,
  {
    timeline: notes.map((_, id) => ({ id, type: 'consultations', timestamp: '2024-05-06T10:00:00' })),
    consultations: notes.map((additional_text, id) => ({ id, additional_text })),
  },
]
const EMPTY = consultations()

/** Answers the timelines in the order of their requests. For all other requests, the last part of the path decides. */
function pretendTimelines(...timelines: (Answer | Promise<Answer>)[]) {
  const sent = pretendServer(({ method, address }) => {
    if (method === 'DELETE') return deletion
    if (method !== 'GET') return [200, {}]
    if (address.includes('/relation/')) return family
    if (address.includes('/doctors/')) return [200, [RAO, SEN]]
    return timelines.shift()
  })
  return { sent, queries: () => sent.flatMap(timelineQuery) }
}
const RAO = { id: 1, name: 'Anil Rao', mobile_number: '9845012345' }
const SEN = { id: 2, name: 'Ritu Sen', mobile_number: '' }

const timelineQuery = ({ address }: SentRequest) => address.split('/health_profile/timeline/?')[1] ?? []

function later() {
  let answer: (answer: Answer) => void = () => {}
  const promise = new Promise<Answer>(resolve => (answer = resolve))
  return { promise, answer: (given: Answer) => act(async () => answer(given)) }
}

const ShownMessage = () => <Text>{useShownSnackbar()?.text}</Text>

const show = (props: { onBackPressLocationScreen?: 'Home' } = {}) =>
  showScreen(
    <>
      <HealthProfileRecordView {...props} />
      <ShownMessage />
    </>,
    { name: 'HealthProfileRecordView', leadsTo: ['Home', 'HealthProfileEditMemberScreen'] },
  )

const pressTab = (name: string) => fireEventAsync.press(screen.getByRole('tab', { name }))

async function chooseMember(name: RegExp) {
  await fireEventAsync.press(screen.getAllByRole('tab')[0]!)
  await fireEventAsync.press(await screen.findByRole('radio', { name }))
}

test('tabs and members say which records are asked for', async () => {
  const { queries } = pretendTimelines(EMPTY, EMPTY, EMPTY, EMPTY, EMPTY, EMPTY)
  await show()
  expect(await screen.findByText(/^One place to store all important/)).toBeOnTheScreen()
  await chooseMember(/Meera Rao/)
  await screen.findByRole('tab', { name: 'Meera Rao' })
  await pressTab('LAB REPORTS')
  await pressTab('Bookmarks')
  await chooseMember(/All Members/)
  await screen.findByRole('tab', { name: 'All Members' })
  expect(queries()).toEqual([
    'reports=true&consultations=true',
    'customer_relation_id=12&reports=true&consultations=true',
    'customer_relation_id=12&reports=true',
    'customer_relation_id=12&bookmarked=true&reports=true&consultations=true',
    // The press that opens the sheet also selects the first tab, before anybody is chosen.
    'customer_relation_id=12&reports=true&consultations=true',
    'reports=true&consultations=true',
  ])
})

test('the next person’s page shows nothing of the last one, not even late answers', async () => {
  const slow = later()
  const refused = later()
  pretendTimelines(consultations('for everybody'), slow.promise, refused.promise, consultations('for Asha'))
  await show()
  await screen.findByText('for everybody')

  await chooseMember(/Meera Rao/)
  expect(screen.queryByText('for everybody')).toBeNull()
  await chooseMember(/Asha Rao/)
  await slow.answer(consultations('for Meera'))
  expect(screen.queryByText('for Meera')).toBeNull()

  await refused.answer([500])
  expect(screen.queryByText(/^for/)).toBeNull()
  expect(screen.queryByText(/^One place to store/)).toBeNull()
  await fireEventAsync.press(screen.getByRole('button', { name: 'Try again' }))
  expect(await screen.findByText('for Asha')).toBeOnTheScreen()
})

test('a tab that fails keeps the records that were there, and says so', async () => {
  pretendTimelines(consultations('Rest a while'), [500], [200, {}], consultations('Drink more'))
  await show()
  await screen.findByText('Rest a while')
  for (const retry of [() => pressTab('PRESCRIPTION'), tryAgain]) {
    await retry()
    await screen.findByRole('button', { name: 'Try again' })
    expect(screen.getByText('Rest a while')).toBeOnTheScreen()
  }
  await tryAgain()
  expect(await screen.findByText('Drink more')).toBeOnTheScreen()
  expect(screen.queryByText('Rest a while')).toBeNull()
})

test('a note that was changed on its own screen is fetched anew', async () => {
  pretendTimelines(consultations('Old words'), consultations('New words'))
  await show()
  await screen.findByText('Old words')
  await act(async () => tellRecordsChanged())
  expect(await screen.findByText('New words')).toBeOnTheScreen()
})

test('the last records stay in sight while they are fetched anew', async () => {
  const slow = later()
  pretendTimelines(consultations('Old words'), slow.promise)
  await show()
  await screen.findByText('Old words')
  await act(async () => tellRecordsChanged())
  expect(screen.getByText('Old words')).toBeOnTheScreen()
  await slow.answer(consultations('New words'))
  expect(screen.getByText('New words')).toBeOnTheScreen()
})

const tryAgain = () => fireEventAsync.press(screen.getByRole('button', { name: 'Try again' }))

test('each consultation gets the doctor that was chosen for it', async () => {
  const { sent } = pretendTimelines(consultations('first', 'second', 'third'))
  await show()
  await screen.findByText('first')
  expect(sent.filter(({ address }) => address.includes('/doctors/'))).toEqual([])

  for (const doctor of [/Anil Rao/, /Anil Rao/, /Ritu Sen/]) {
    await fireEventAsync.press(screen.getAllByText('+ Add doctor')[0]!)
    await fireEventAsync.press(await screen.findByRole('radio', { name: doctor }))
  }
  const saved = sent.filter(({ method }) => method === 'PATCH')
  expect(saved.map(({ address, body }) => [address.split('/').at(-2), body])).toEqual([
    ['0', { doctor_id: 1 }],
    ['1', { doctor_id: 1 }],
    ['2', { doctor_id: 2 }],
  ])
})

const REPORT: Answer = [
  200,
  { timeline: [{ id: 9, type: 'external_reports' }], external_reports: [{ id: 9, report_id: 71 }] },
]

test.each<[string, Answer, string | RegExp, number]>([
  ['no longer has goes', EMPTY, /^One place to store all important/, 0],
  ['still has stays', REPORT, "Couldn't delete, Please try again", 1],
  ['can’t be asked for stays', [500], /^We couldn’t load these records/, 1],
])('a deletion doesn’t find the report: one that the list %s', async (_how, list, words, count) => {
  pretendTimelines(REPORT, list)
  deletion = [404]
  await show()
  await screen.findByText('Lab Report')
  await deleteOnlyRecord()
  expect(await screen.findByText(words)).toBeOnTheScreen()
  expect(screen.queryAllByText('Lab Report')).toHaveLength(count)
})

test('the last record that is deleted leaves an empty page, not a blank one', async () => {
  pretendTimelines(consultations('Rest a while'))
  await show()
  await screen.findByText('Rest a while')
  await deleteOnlyRecord()
  expect(await screen.findByText(/^One place to store all important/)).toBeOnTheScreen()
})

async function deleteOnlyRecord() {
  await fireEventAsync.press(screen.getByRole('button', { name: saying('More actions') }))
  await fireEventAsync.press(screen.getByRole('menuitem', { name: 'Delete' }))
  await fireEventAsync.press(screen.getByRole('button', { name: 'Yes, Delete' }))
}

test.each(['vz_reports', 'external_reports', 'consultations', 'self_notes', 'vitals'])(
  'in %s, a deleted record stays away, and a new one with its id shows and can be deleted, too',
  async list => {
    const record = (timestamp: string): Answer => [
      200,
      { timeline: [{ id: 1, type: list, timestamp }], [list]: [{ id: 1, timestamp, report_id: 71 }] },
    ]
    const [before, after] = [record('2024-05-06T10:00:00'), record('2024-05-07T10:00:00')]
    pretendTimelines(before, before, after)
    await show()
    await screen.findByText('May 6, 2024')
    await deleteOnlyRecord()
    // This tab's answer still has the deleted record.
    await pressTab('Bookmarks')
    expect(await screen.findByText(/^One place to store all important/)).toBeOnTheScreen()
    await pressTab('LAB REPORTS')
    expect(await screen.findByText('May 7, 2024')).toBeOnTheScreen()
    await deleteOnlyRecord()
    expect(await screen.findByText(/^One place to store all important/)).toBeOnTheScreen()
  },
)

test('as a tab it leads back to the place that it is given', async () => {
  pretendTimelines(EMPTY)
  await show({ onBackPressLocationScreen: 'Home' })
  await fireEventAsync.press(screen.getByRole('button', { name: 'Back' }))
  expect(openRoutes()?.at(-1)?.name).toBe('Home')
})

test('a family that can’t be fetched doesn’t look like an empty one', async () => {
  family = [500]
  pretendTimelines(EMPTY)
  await show()
  await pressTab('All Members')
  expect(await screen.findByText('We couldn’t load your family.')).toBeVisible()
  family = FAMILY
  await tryAgain()
  expect(await screen.findByRole('radio', { name: /Meera Rao/ })).toBeVisible()
})

test('a member who is being merged into another one can’t be chosen', async () => {
  const twin = { id: 13, name: 'Mira', relationship: 'others' }
  const merges = [{ master_member: 12, merge_members: [13] }]
  family = [200, { members: [ASHA, MEERA, twin], member_groups_under_merge: merges }]
  pretendTimelines(EMPTY)
  await show()
  await pressTab('All Members')
  expect(await screen.findByRole('radio', { name: /Meera Rao/ })).toBeVisible()
  expect(screen.queryByRole('radio', { name: /Mira/ })).toBeNull()
})

test('a new member is added on a screen of its own', async () => {
  pretendTimelines(EMPTY)
  await show()
  await pressTab('All Members')
  await fireEventAsync.press(screen.getByRole('button', { name: 'Add New Member' }))
  expect(openRoutes()?.at(-1)).toEqual({
    name: 'HealthProfileEditMemberScreen',
    params: { from: 'HealthProfile' },
  })
})
