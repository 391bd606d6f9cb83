import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CommonActions, NavigationContainer, useRoute } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { RootStack } from '@/app/routes/rootStack'
import { ScreenLayout } from '@/app/routes/ScreenLayout'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { network } from '@/platform/device/network'
import { crashReporting } from '@/platform/outside/analytics/crashReporting'

const MESSAGE = 'Something went wrong'

/** The error that the screen of this name throws. */
const faults = new Map<string, unknown>()

function Page() {
  'use no memo'
  const { name } = useRoute()
  if (faults.has(name)) throw faults.get(name)
  return <Text>{name} page</Text>
}

const Tabs = createBottomTabNavigator()

const Container = () => (
  <Tabs.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Home" component={Page} />
    <Tabs.Screen name="Tests" component={Page} />
  </Tabs.Navigator>
)

async function start(broken: string, thrown: unknown = new Error('broken')) {
  faults.clear()
  faults.set(broken, thrown)
  jest.spyOn(console, 'error').mockImplementation()
  const notify = jest.spyOn(crashReporting, 'notify').mockClear().mockImplementation()
  render(
    <NavigationContainer ref={navigationRef}>
      <RootStack.Navigator screenLayout={ScreenLayout}>
        <RootStack.Screen name={RouteNames.HOME_CONTAINER} component={Container} />
        <RootStack.Screen name={RouteNames.SEARCH} component={Page} />
      </RootStack.Navigator>
    </NavigationContainer>,
  )
  await act(async () => {})
  return () => notify.mock.calls.map(([error]) => error)
}

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)))
const open = (name: string, params?: object) =>
  act(async () => navigationRef.dispatch(CommonActions.navigate(name, params)))

test('a tab that throws fails alone, and another try can bring it back', async () => {
  await start('Home')
  expect(screen.getByText(MESSAGE)).toBeVisible()
  expect(screen.queryByText('Go back')).toBeNull()
  await press('Tests')
  expect(screen.getByText('Tests page')).toBeVisible()

  await press('Home')
  await press('Try again')
  expect(screen.getByText(MESSAGE)).toBeVisible()
  faults.clear()
  await press('Try again')
  expect(screen.getByText('Home page')).toBeVisible()
})

test('a screen above the tabs leads back to them', async () => {
  await start(RouteNames.SEARCH)
  await open(RouteNames.SEARCH)
  await press('Go back')
  expect(screen.getByText('Home page')).toBeVisible()
  expect(screen.queryByText(MESSAGE)).toBeNull()
})

test('a screen that throws while the phone is offline doesn’t blame the connection', async () => {
  const isConnected = jest.spyOn(network, 'isConnected').mockReturnValue(false)
  await start(RouteNames.SEARCH)
  await open(RouteNames.SEARCH)
  expect(screen.getByText(MESSAGE)).toBeVisible()
  isConnected.mockRestore()
})

test('opened with other parameters, a failed screen is tried again', async () => {
  const reports = await start(RouteNames.SEARCH)
  await open(RouteNames.SEARCH, { activeTab: 'none' })
  faults.clear()
  await open(RouteNames.SEARCH, { activeTab: 'test' })
  expect(screen.getByText('Search page')).toBeVisible()
  expect(reports()).toHaveLength(1)
})

test.each([
  ['an error', new SyntaxError('Unexpected value of Asha\n    at HbA1c 9.1'), 'SyntaxError'],
  ['a record', { patient: 'Asha', test: 'HbA1c' }, 'Error'],
])('crash reporting learns where %s was thrown, but not its text', async (_name, thrown, name) => {
  const [report, ...others] = (await start('Home', thrown))()
  expect(others).toEqual([])
  expect(report).toMatchObject({ name, message: 'Home could not be drawn' })
  expect(report?.stack).toMatch(/at Page /)
  expect(JSON.stringify(report, Object.getOwnPropertyNames(report))).not.toMatch(/Asha|HbA1c/)
})
