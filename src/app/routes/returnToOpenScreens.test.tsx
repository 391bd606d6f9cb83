import { NavigationContainer, StackActions } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { RootStack } from '@/app/routes/rootStack'
import { navigationRef } from '@/core/navigation/navigationRef'

const Page = () => null

test('navigate goes back to an open screen with the new parameters; push opens a copy', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <RootStack.Navigator UNSTABLE_router={returnToOpenScreens}>
        <RootStack.Screen name="HomeContainer" component={Page} />
        <RootStack.Screen name="ProductPage" component={Page} />
        <RootStack.Screen name="Search" component={Page} />
      </RootStack.Navigator>
    </NavigationContainer>,
  )
  const routes = () => navigationRef.getRootState()?.routes.map(({ name, params }) => [name, params])

  act(() => navigationRef.navigate('ProductPage', { productId: '40' }))
  act(() => navigationRef.navigate('Search'))
  act(() => navigationRef.navigate('ProductPage', { productId: '56' }))
  expect(routes()).toEqual([
    ['HomeContainer', undefined],
    ['ProductPage', { productId: '56' }],
  ])

  act(() => navigationRef.dispatch(StackActions.push('ProductPage', { productId: '79' })))
  expect(routes()).toHaveLength(3)
})
