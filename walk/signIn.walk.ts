/*
 * Walks the ways into the app: a refused code, a broken answer, and two sign-ups that differ in
 * the remote configuration. Each test starts the app itself, after setting any configuration that
 * the start should find. The store outlives the tests, which is why each one ends signed out and
 * unmounted.
 */
import { cleanupAsync } from '@testing-library/react-native/pure'
import { Platform } from 'react-native'
// This import compiles the app on a first run, at a place where no step's time is running.
import '@/app/Headless'
import { mainStore } from '@/app/store'
import { logoutUser } from '@/core/auth/authSlice'
import { loggedFetch } from '@/core/http/requestLog'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { company } from './phone/company'
import { askForCode, press, see, settle, startApp, type, typeCode } from './phone/steps'

const CAMERA = { icon: 'CAMERA', title: 'Camera', subtext: 'Required for uploading your prescription.' }

// Logs out while the app is still mounted, and lets it settle, before the screens are taken away.
afterEach(async () => {
  mainStore.dispatch(logoutUser())
  await settle()
  await cleanupAsync()
})

/**
 * Checks the company's record as well as the screen, so a sign-up that only looks complete fails.
 */
async function signUp(number: string) {
  await askForCode(number)
  await typeCode(number)
  await type('Full Name', 'Asha Rao')
  await press('Done')
  await see('Checkups')
  expect(company.customers.get(number)?.hasOnboarded).toBe(true)
}

test('an answer to the code that breaks off signs nobody in', async () => {
  await startApp()
  await askForCode(KNOWN_NUMBERS.returning)
  company.faults.add({ path: '/user/otp/validate/', harm: { kind: 'broken' }, times: 1 })
  await typeCode(KNOWN_NUMBERS.returning)
  await see('Incorrect OTP ! Please try again')
  expect(mainStore.getState().auth.isLoggedIn).toBe(false)
})

test('half an answer is none, though Android’s own fetch hands it on', async () => {
  const cities = `${company.settings.SCHEDULER}/hub/cities/`
  await startApp()
  await settle()
  const mend = company.faults.add({ path: '/hub/cities/', harm: { kind: 'broken' } })
  // Reads the text too, so an answer that breaks off after its headers still counts as a failure
  // of this read.
  const read = async (get: typeof fetch) => (await get(cities)).text()
  // `allSettled` because a rejection is an expected result here. With `all`, it would throw before
  // `mend` is called. The fault has no `times`, since both reads have to meet it.
  const [ofPhone, ofApp] = await Promise.allSettled([read(fetch), read(loggedFetch)])
  mend()
  expect(ofPhone.status).toBe(Platform.OS === 'android' ? 'fulfilled' : 'rejected')
  expect(ofApp.status).toBe('rejected')
})

test('a new customer skips an update and signs up, screen by screen', async () => {
  company.remoteConfig.set('APP_UPDATE_CONFIG', {
    enableForceUpdate: true,
    enableForVersionsLessThan: '99.0.0',
    onBoarderingVersion: 'v2',
    updateScreenDetails: { enableSkip: true, title: 'Time for an update', description: 'It is quicker.' },
  })
  await startApp()
  await press('Skip for now')
  await signUp('9876543210')
})

test('a new customer signs up in sheets, on Android after her consent', async () => {
  company.remoteConfig.set('APP_UPDATE_CONFIG', { onBoarderingVersion: 'v1' })
  company.remoteConfig.set('PERMISSION_CONFIG', { enable: true, permissions: [CAMERA] })
  await startApp()
  // The configuration is the same on both systems, but only Android is expected to show this page
  // before the sign-in.
  if (Platform.OS === 'android') {
    await see(CAMERA.subtext)
    await press('Continue')
  }
  await signUp('9876543211')
})
