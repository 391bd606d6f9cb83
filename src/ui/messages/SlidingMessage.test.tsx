import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { SlidingMessage } from '@/ui/messages/SlidingMessage'

const showing = (text: string, onPress?: () => void) => (
  <SlidingMessage message={{ text }} edgeOf={() => 'top'} textOf={message => message.text}>
    {message => <Text onPress={onPress}>{message.text}</Text>}
  </SlidingMessage>
)

test('a message that can’t be drawn is left out, and the next one shows', () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation()
  render(showing({ detail: 'no text' } as never))
  screen.rerender(showing('Profile saved'))
  expect(screen.getByText('Profile saved')).toBeOnTheScreen()
})

test('a message takes no press while it slides in over the screen’s bar', () => {
  jest.useFakeTimers()
  const onPress = jest.fn()
  render(showing('Prices updated', onPress))
  fireEvent.press(screen.getByText('Prices updated'))
  expect(onPress).not.toHaveBeenCalled()

  act(() => jest.advanceTimersByTime(1_000))
  fireEvent.press(screen.getByText('Prices updated'))
  expect(onPress).toHaveBeenCalledTimes(1)
})
