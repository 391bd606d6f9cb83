/*
 * Checks that three flows still reach their end when the phone's storage refuses to write. One
 * storage mock throws at once and the other rejects its promise, so both kinds of failure are
 * covered. Each test shows a real screen, presses a button by its name and looks at what the
 * customer or the next screen gets.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { UpdateApp } from '@/app/screens/UpdateApp'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import { takeStoredPhoto } from '@/features/assisted-purchase/flow/takeStoredPhoto'
import { PermissionsBottomSheet } from '@/features/auth/consent/PermissionsBottomSheet'
import { ImagePreviewScreen } from '@/features/health-uploads/preview/ImagePreviewScreen'
import { system } from '@/platform/device/system'
import { showScreen } from '@/testing/showScreen'

jest.mock('expo-secure-store', () => ({ getItem: () => '{"id":"1","encryptionKey":"2"}' }))
// Reading finds nothing and writing throws synchronously, so code that only handles rejected
// promises would still fail.
jest.mock('react-native-mmkv', () => ({
  createMMKV: () => ({
    set() {
      throw new Error('The phone is full.')
    },
    getString: () => undefined,
    remove: () => false,
  }),
}))
beforeEach(() => {
  jest.mocked(AsyncStorage.setItem).mockRejectedValue(new Error('The phone is full.'))
  jest.replaceProperty(system, 'os', 'android')
})

/**
 * Finds the button by role and name, so a missing or doubled button fails the test, too.
 */
const press = (name: string) => fireEventAsync.press(screen.getByRole('button', { name }))

describe('on a full phone', () => {
  test('“Skip for now” leads past the update', async () => {
    // The skip button needs enableSkip to be exactly true. The title and description are left out,
    // which the screen allows.
    jest.replaceProperty(RemoteConfigDefaults, 'APP_UPDATE_CONFIG', {
      updateScreenDetails: { enableSkip: true },
    })
    const onSkipUpdate = jest.fn()
    await showScreen(<UpdateApp onSkipUpdate={onSkipUpdate} link="" img={null} />, { name: 'Home' })
    await press('Skip for now')
    expect(onSkipUpdate).toHaveBeenCalledTimes(1)
  })

  test('“Continue” closes the permissions', async () => {
    jest.replaceProperty(RemoteConfigDefaults, 'PERMISSION_CONFIG', { enable: true })
    await showScreen(<PermissionsBottomSheet />, { name: 'Login' })
    await screen.findByText('Permissions')
    await press('Continue')
    // Lets promises that are still pending after the press settle before the sheet is looked for.
    await act(async () => {})
    expect(screen.queryByText('Permissions')).toBeNull()
  })

  test('a photo for help with ordering reaches the screen that uploads it', async () => {
    const route = { params: { images: ['file:///shot.jpg'], from: 'assisted-purchase' } }
    // Only the two members that this flow needs are given, hence the casts below.
    const navigation = { isFocused: () => true, goBack() {} }
    await showScreen(<ImagePreviewScreen route={route as never} navigation={navigation as never} />, {
      name: 'HealthProfileCameraPreviewScreen',
    })
    await press('Upload')
    // The photo must arrive although both stores refuse it.
    expect(await takeStoredPhoto()).toMatchObject({ uri: 'file:///shot.jpg' })
    // Taking the photo also removes it, so a second call gets nothing.
    expect(await takeStoredPhoto()).toBeUndefined()
  })
})
