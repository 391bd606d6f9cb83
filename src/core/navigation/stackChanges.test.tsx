/*
 * Checks on a real stack that screens can be exchanged by key, however late that happens. Each
 * test opens screens above the tabs, keeps the key of the last one, calls closeInto with it and
 * compares the routes that remain. All of them share navigationRef, so showScreen must have drawn
 * the stack before anything navigates.
 */
import { act } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { closeInto } from '@/core/navigation/stackChanges'
import { openRoutes, showScreen } from '@/testing/showScreen'

const PAGE = { name: 'HealthProfilePage', params: { recordView: true } } as const

/**
 * Opens the screens one by one, each in its own act, so that each navigation is settled before the
 * next. The result is the key of the last one.
 */
async function openScreens(...names: ('HealthProfileIntroScreen' | 'HealthProfileSelfTestScreen')[]) {
  await showScreen(null, {
    name: 'HomeContainer',
    leadsTo: ['HealthProfileIntroScreen', 'HealthProfileSelfTestScreen', 'HealthProfilePage'],
  })
  for (const name of names) await act(async () => navigationRef.navigate(name))
  return navigationRef.getRootState()?.routes.at(-1)?.key ?? ''
}

const names = () => openRoutes()?.map(({ name }) => name)

test('the next screen takes the place of the two on top, but never of the tabs', async () => {
  const test = await openScreens('HealthProfileIntroScreen', 'HealthProfileSelfTestScreen')
  await act(async () => closeInto(test, PAGE))
  expect(openRoutes()?.slice(1)).toEqual([PAGE])

  // The screen has gone, as when an answer comes after the customer has left.
  await act(async () => closeInto(test, PAGE))
  // The key is no longer found, so the second call leaves the page where it is instead of adding
  // another.
  expect(names()).toEqual(['HomeContainer', 'HealthProfilePage'])
})

test('if only the tabs are below, it opens above them, and the screen in front stays there', async () => {
  const key = await openScreens('HealthProfileSelfTestScreen')
  await act(async () => navigationRef.navigate('HealthProfileIntroScreen'))
  // Only HomeContainer lies below this key, so nothing but the screen itself is dropped, and the
  // intro screen above it is put back after the page.
  await act(async () => closeInto(key, PAGE))
  expect(names()).toEqual(['HomeContainer', 'HealthProfilePage', 'HealthProfileIntroScreen'])
})
