import { act } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { backButton } from '@/platform/device/input/backButton'
import { showScreen } from '@/testing/showScreen'
import { useBackButton } from '@/ui/useBackButton'

test('if the first of two presses leaves a screen, that screen doesn’t get the second one', async () => {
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
