/*
 * Opens the review of one value in a real stack, types into it, and then sends a second value to
 * the same route. The heading, the field and the "Update" button are then expected to belong to
 * the second value alone.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { ReviewParameter } from '@/features/health-uploads/lab-report/review/ReviewParameter'

// Replaces the PDF view with an empty one, so the test needs no native view.
jest.mock('@/platform/views/pdf/pdfView', () => ({ PdfView: () => null }))

const REVIEW = RouteNames.HEALTH_PROFILE_REVIEW_PARAMETERS_SCREEN
const Stack = createNativeStackNavigator<RouteParams>()
/**
 * Both values come from the same report, so only `id`, name and value tell them apart.
 */
const iron = { id: 1, external_report: 8, investigation_name: 'Iron', investigation_value: '58' }
const ferritin = { id: 2, external_report: 8, investigation_name: 'Ferritin', investigation_value: '21' }

test('what was typed for one value is not offered for another that comes into the open screen', async () => {
  await renderAsync(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={REVIEW} component={ReviewParameter} initialParams={{ item: iron }} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await fireEventAsync.changeText(screen.getByLabelText('Value'), '85')
  expect(screen.getByText('Update')).toBeVisible()

  // The route is already on top, so it gets new parameters instead of a second screen. State that
  // the component keeps would survive this.
  await act(async () => navigationRef.navigate(REVIEW, { item: ferritin }))
  expect(screen.getByText('Ferritin')).toBeVisible()
  expect(screen.getByLabelText('Value')).toHaveProp('value', '21')
  expect(screen.queryByText('Update')).toBeNull()
})
