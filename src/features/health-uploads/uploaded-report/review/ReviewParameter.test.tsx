/*
 * Renders the screen inside a real navigator, since it reads its value from the route's params and
 * these can change while it is open. The first test swaps the params under a typed text; the
 * second starts without a value and checks the failure message.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { Keyboard } from 'react-native'
import { Toast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { ReviewParameter } from '@/features/health-uploads/uploaded-report/review/ReviewParameter'

// Neither test passes an asset type, so the screen takes its PDF branch. The stub draws nothing in
// place of the PDF view.
jest.mock('@/platform/views/pdf/pdfView', () => ({ PdfView: () => null }))

const REVIEW = RouteNames.HEALTH_PROFILE_REVIEW_PARAMETERS_SCREEN
const Stack = createNativeStackNavigator<RouteParams>()
const iron = { id: 1, external_report: 8, investigation_name: 'Iron', investigation_value: '58' }
const ferritin = { id: 2, external_report: 8, investigation_name: 'Ferritin', investigation_value: '21' }

/**
 * Without an argument, the route has no item, as when a report has lost the value.
 */
const open = (item?: typeof iron) =>
  renderAsync(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={REVIEW} component={ReviewParameter} initialParams={{ item }} />
      </Stack.Navigator>
    </NavigationContainer>,
  )

test('a text typed for one value isn’t offered for another that comes into the open screen', async () => {
  await open(iron)
  await fireEventAsync.changeText(screen.getByLabelText('Value'), '85')
  expect(screen.getByText('Update')).toBeVisible()

  // The route is already on top, so navigating to it changes its params and keeps the mounted
  // component with its state. A second screen would start with fresh state and prove nothing.
  await act(async () => navigationRef.navigate(REVIEW, { item: ferritin }))
  expect(screen.getByText('Ferritin')).toBeVisible()
  expect(screen.getByLabelText('Value')).toHaveProp('value', '21')
  expect(screen.queryByText('Update')).toBeNull()
})

test('a value that its report no longer has can’t be changed, and that is told clear of the keyboard', async () => {
  const show = jest.spyOn(Toast, 'show')
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  // With no item there are no ids for a request, so pressing Update must lead to the general
  // message.
  await open()
  await fireEventAsync.changeText(screen.getByLabelText('Value'), '85')
  await fireEventAsync.press(screen.getByText('Update'))
  const text1 = 'Something went wrong. Please try again later.'
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ text1 }))
  expect(dismiss).toHaveBeenCalled()
})
