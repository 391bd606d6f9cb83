/*
 * Checks that `useDoctorSearch` ignores an answer that has been overtaken by a newer text.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useDoctorSearch } from '@/features/member-details/doctor/sheet/useDoctorSearch'
import { whenSent } from '@/testing/analyticsServices'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

test('the doctors are those of the newest text, though an older one is answered last', async () => {
  // Holds the resolver of each request in the order sent, so the test decides when each one is
  // answered.
  const answers: ((answer: Answer) => void)[] = []
  pretendServer(() => new Promise<Answer>(resolve => answers.push(resolve)))
  const { result } = renderHook(useDoctorSearch)
  for (const text of ['ku', 'kuri'])
    await act(async () => {
      result.current.fetchDoctorSearchResults(text)
      await whenSent()
    })
  // Index 1 is the request for "kuri" and is answered first; index 0, for "ku", follows and must
  // change nothing.
  for (const [search, name] of [
    [1, 'Kurian'],
    [0, 'Kumar'],
  ] as const)
    await act(async () => {
      answers[search]!([200, { results: [{ doctor_id: search, first_name: name }] }])
      await whenSent()
    })
  expect(result.current).toMatchObject({ doctorSearchList: [{ first_name: 'Kurian' }], isLoading: false })
})
