import { act } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { backButton } from '@/platform/device/input/backButton'
import { showScreen } from '@/testing/showScreen'
import { useBackButton } from '@/ui/useBackButton'

test('of two presses in one go, a screen that the first has left gets no second', async () => {
  const listen = jest.spyOn(backButton, 'onPress')
  const leave = jest.fn(() => navigationRef.navigate('Search'))
  function Page() {
    useBackButton(leave)
    return null
  }
  await showScreen(<Page />, { name: 'MemberDetails', leadsTo: ['Search'] })
  const press = listen.mock.lastCall![0]
  await act(async () => {
    expect([press(), press()]).toEqual([true, true])
  })
  expect(leave).toHaveBeenCalledTimes(1)
})
