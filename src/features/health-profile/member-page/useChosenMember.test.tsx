/*
 * Shows a member's name through useChosenMember, leaves the screen and comes back, and expects the
 * name from the newly loaded family, either at once or after a retry.
 */
import { act, screen } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { useChosenMember } from '@/features/health-profile/member-page/useChosenMember'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'
import { retryFailedLoads } from '@/ui/failures/failedLoads'
import { Text } from '@/ui/text/Text'

const RAVI = { id: 2, name: 'Ravi Rao', relationship: 'child' }

const Name = () => <Text>{useChosenMember(RAVI).member?.name}</Text>

test.each([
  ['on the way back', []],
  ['with another try, when that fails', [undefined]],
])('a member who was renamed elsewhere has the new name %s', async (_when, answers: Answer[]) => {
  // This is read before any request, because answers.pop() empties the array and the length would
  // then be 0.
  const hasFailed = answers.length > 0
  pretendServer(() =>
    answers.length > 0 ? answers.pop() : [200, { members: [{ ...RAVI, name: 'Ravi Kumar' }] }],
  )
  await showScreen(<Name />, { name: 'HealthProfilePage', leadsTo: ['Search'] })
  expect(screen.getByText('Ravi Rao')).toBeOnTheScreen()
  await act(async () => navigationRef.navigate('Search'))
  await act(async () => navigationRef.goBack())
  if (hasFailed) await act(async () => retryFailedLoads())
  // The loaded member has the same id, 2, and so takes precedence over the one the page was opened
  // with.
  expect(await screen.findByText('Ravi Kumar')).toBeOnTheScreen()
})
