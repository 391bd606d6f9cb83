/*
 * Checks which invitation useBannerKind chooses from a member's sections and the account that the
 * server returns. The hook runs with props, so that a rerender can change the member, the sections
 * or the need for a banner. The tests then count requests and settle their answers in a chosen
 * order.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { sampleSnapshotData } from '@/features/health-profile/member-page/snapshot/sample/sampleSnapshotData'
import { serializeData } from '@/features/health-profile/member-page/snapshot/serializeData'
import { useBannerKind } from '@/features/health-profile/member-page/snapshot/useBannerKind'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

/**
 * Both arrays are made once, because the hook's effect depends on their identity: a new array in a
 * rerender sends another request.
 */
const some = serializeData(sampleSnapshotData)
const none: typeof some = []
const diabetes = [{ master_tag_id: 4, name: 'Diabetes' }]

type Asked = { memberId: number; sections: typeof some; isNeeded?: boolean }

const showKind = (first: Asked) =>
  renderHook(
    ({ memberId, sections, isNeeded = true }: Asked) => useBannerKind(memberId, sections, isNeeded),
    { initialProps: first },
  )

// The order of precedence: without sections, orderNow wins even over a known condition, and the
// member's own conditions win over the family's.
test.each([
  ['orderNow', none, { health_conditions: diabetes }],
  ['addMedicalCondition', some, { health_conditions: diabetes, family_conditions: diabetes }],
  ['addFamilyCondition', some, { health_conditions: [], family_conditions: diabetes }],
  ['completeProfile', some, {}],
])('%s', async (kind, sections, account) => {
  pretendServer(() => [200, account])
  const { result } = showKind({ memberId: 1, sections })
  await waitFor(() => expect(result.current).toBe(kind))
})

test('a failure leaves the last kind, but never another member’s', async () => {
  let answer: Answer = [200, { health_conditions: diabetes }]
  const sent = pretendServer(() => answer)
  const { result, rerender } = showKind({ memberId: 1, sections: some })
  await waitFor(() => expect(result.current).toBe('addMedicalCondition'))
  // The server reads this variable at each request, so the next two fail. Member 1 keeps the
  // earlier kind although the sections are now empty. Member 2 has none to keep and falls back to
  // orderNow.
  answer = [500]
  await act(async () => rerender({ memberId: 1, sections: none }))
  expect(sent).toHaveLength(2)
  expect(result.current).toBe('addMedicalCondition')
  rerender({ memberId: 2, sections: none })
  expect(result.current).toBeUndefined()
  await waitFor(() => expect(result.current).toBe('orderNow'))
})

test('a late answer about the member before says nothing, and a search asks nothing', async () => {
  const answers: ((answer: Answer) => void)[] = []
  const sent = pretendServer(() => new Promise<Answer>(resolve => answers.push(resolve)))
  const { result, rerender } = showKind({ memberId: 1, sections: some })
  await waitFor(() => expect(answers).toHaveLength(1))
  rerender({ memberId: 2, sections: none })
  await waitFor(() => expect(answers).toHaveLength(2))
  // Member 2 is answered first. If member 1's answer were stored afterwards, the kind would belong
  // to the wrong member and the result would be undefined.
  await act(async () => answers[1]?.([200, {}]))
  await act(async () => answers[0]?.([200, { health_conditions: diabetes }]))
  expect(result.current).toBe('orderNow')
  await act(async () => rerender({ memberId: 2, sections: some, isNeeded: false }))
  expect(sent).toHaveLength(2)
})
