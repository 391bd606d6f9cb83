import { act, render, screen } from '@testing-library/react-native'
import { AppRegistry as PhoneRegistry, AppState, Text, type AppStateStatus } from 'react-native'
import { appRegistry } from './appRegistry'
import type { StartProps } from './appRegistry.types'

const App = ({ isHeadless }: StartProps) => <Text>{isHeadless ? 'no screen' : 'the app'}</Text>

test('an iPhone that started the app for a message draws it once it is opened, and from then on', () => {
  const register = jest.spyOn(PhoneRegistry, 'registerComponent')
  const tell: ((state: AppStateStatus) => void)[] = []
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    tell.push(listener)
    return { remove: () => undefined }
  })
  function change(state: AppStateStatus) {
    AppState.currentState = state
    act(() => tell.forEach(listener => listener(state)))
  }

  AppState.currentState = 'background'
  appRegistry.register('Patient', App)
  const Root = register.mock.calls[0]![1]()
  render(<Root />)
  expect(screen.getByText('no screen')).toBeOnTheScreen()
  change('active')
  expect(screen.getByText('the app')).toBeOnTheScreen()
  change('background')
  expect(screen.getByText('the app')).toBeOnTheScreen()
})
