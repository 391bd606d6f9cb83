import { NavigationContainer, StackActions } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { RootStack } from '@/app/routes/rootStack'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { ScreenProps } from '@/core/navigation/routes'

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

test('two presses on "Back" in one go close one screen', () => {
  let goBack = () => {}
  const Report = ({ navigation }: ScreenProps<'ProductPage'>) => {
    useEffect(() => {
      goBack = navigation.goBack
    }, [navigation])
    return null
  }
  render(
    <NavigationContainer ref={navigationRef}>
      <RootStack.Navigator UNSTABLE_router={returnToOpenScreens}>
        <RootStack.Screen name="HomeContainer" component={Page} />
        <RootStack.Screen name="Search" component={Page} />
        <RootStack.Screen name="ProductPage" component={Report} />
      </RootStack.Navigator>
    </NavigationContainer>,
  )
  act(() => navigationRef.navigate('Search'))
  act(() => navigationRef.navigate('ProductPage', { productId: '40' }))
  act(() => {
    goBack()
    goBack()
  })
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['HomeContainer', 'Search'])
})
