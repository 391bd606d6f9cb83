import { act, screen } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { useChosenMember } from '@/features/health-profile/page/useChosenMember'
import { pretendServer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'
import { Text } from '@/ui/text/Text'

const RAVI = { id: 2, name: 'Ravi Rao', relationship: 'child' }

const Name = () => <Text>{useChosenMember(RAVI).member?.name}</Text>

test('a member who was renamed elsewhere has the new name on the way back', async () => {
  pretendServer(() => [200, { members: [{ ...RAVI, name: 'Ravi Kumar' }] }])
  await showScreen(<Name />, { name: 'HealthProfilePage', leadsTo: ['Search'] })
  expect(screen.getByText('Ravi Rao')).toBeOnTheScreen()
  await act(async () => navigationRef.navigate('Search'))
  await act(async () => navigationRef.goBack())
  expect(await screen.findByText('Ravi Kumar')).toBeOnTheScreen()
})
