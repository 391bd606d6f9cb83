import { useNavigation } from '@react-navigation/native'
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { updateUser } from '@/core/user/userSlice'
import { HealthProfileIntroScreen } from '@/features/health-profile/intro/HealthProfileIntroScreen'
import { slowStore } from '@/platform/storage/slowStore'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/EventBroadcaster')

const MEERA = { id: 1, name: 'Meera Rao', relationship: 'self' }
const RAVI = { id: 2, name: 'Ravi Rao', relationship: 'child' }
const TWIN = { id: 3, name: 'Ravi R', relationship: 'others' }
const OWN_ENTRY = { id: 71, name: 'Meera R', relationship: 'self' }

function Intro() {
  const screenProps = { navigation: useNavigation() } as unknown
  return <HealthProfileIntroScreen {...(screenProps as ComponentProps<typeof HealthProfileIntroScreen>)} />
}

const knowing = (...customer_relations: CustomerRelation[]) => {
  const store = freshStore()
  store.dispatch(updateUser({ customer_relations }))
  return store
}

async function show(store = knowing(MEERA, RAVI)) {
  const leadsTo = ['HealthProfilePage', 'HealthProfileEditMemberScreen'] as const
  await showScreen(<Intro />, { name: 'HealthProfileIntroScreen', leadsTo: [...leadsTo], store })
}

const press = (name: string) => fireEventAsync.press(screen.getByRole('button', { name }))

beforeEach(() => jest.clearAllMocks())

test('the customer’s own page opens with their entry in the family’s list, once that has come', async () => {
  const answers: ((answer: Answer) => void)[] = []
  pretendServer(() => new Promise(resolve => answers.push(resolve)))
  await show()
  await press('Meera Rao')
  await act(async () => answers[0]?.([500]))
  expect(openRoutes()).toHaveLength(1)

  await press('Meera Rao')
  await press('Meera Rao')
  await act(async () => answers[1]?.([200, { members: [RAVI, OWN_ENTRY] }]))
  await waitFor(() => expect(openRoutes()).toHaveLength(2))
  expect(openRoutes()?.at(-1)).toEqual({ name: 'HealthProfilePage', params: { customer: OWN_ENTRY } })
  expect(broadcast(EventNames.existingMemberClicked)[0]).toEqual({
    name: 'Meera Rao',
    memberRelationship: 'self',
    memberId: 1,
  })
})

test('all others open by themselves, and the visit is noted', async () => {
  pretendServer(() => [500])
  await show()
  await press('Ravi Rao')
  expect(openRoutes()?.at(-1)).toEqual({ name: 'HealthProfilePage', params: { customer: RAVI } })
  await waitFor(async () => expect(await slowStore.getText('hasVisitedHealthProfileIntro')).toBe('true'))
})

test.each([
  [
    'is under way',
    {
      members: [OWN_ENTRY, RAVI, TWIN],
      member_groups_under_merge: [{ master_member: 2, merge_members: [3] }],
    },
    [MEERA, RAVI, TWIN],
  ],
  ['has ended since the customer’s record came', { members: [OWN_ENTRY, RAVI] }, [MEERA, RAVI]],
])('nobody can open the page of a member whose merge %s', async (_when, family, customer_relations) => {
  pretendServer(({ address }) =>
    address.endsWith('/relation/') ? [200, family] : [200, { result: { customer_relations } }],
  )
  await show(knowing(MEERA, RAVI, TWIN))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Ravi R' })).toBeNull())
  expect(screen.getByRole('button', { name: 'Ravi Rao' })).toBeVisible()
})

test('a member whose merge has failed is there again', async () => {
  const family = [MEERA, RAVI, TWIN]
  pretendServer(({ address }) =>
    address.endsWith('/relation/')
      ? [200, { members: family }]
      : [200, { result: { customer_relations: family } }],
  )
  const store = knowing(...family)
  store.dispatch(updateUser({ membersUnderMerge: [TWIN.id] }))
  await show(store)
  expect(await screen.findByRole('button', { name: 'Ravi R' })).toBeVisible()
})

test('a family that hasn’t come doesn’t look like an empty one', async () => {
  let answer: Answer = [500]
  pretendServer(() => answer)
  await show(freshStore())
  expect(await screen.findByText('We couldn’t load your family.')).toBeVisible()
  answer = [200, { result: { customer_relations: [MEERA, RAVI] } }]
  await press('Try again')
  expect(await screen.findByRole('button', { name: 'Ravi Rao' })).toBeVisible()
})
