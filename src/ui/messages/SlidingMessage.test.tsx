import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { SlidingMessage } from '@/ui/messages/SlidingMessage'

const showing = (text: string) => (
  <SlidingMessage message={{ text }} edgeOf={() => 'top'} textOf={message => message.text}>
    {message => <Text>{message.text}</Text>}
  </SlidingMessage>
)

test('a message that can’t be drawn is left out, and the next one shows', () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation()
  render(showing({ detail: 'no text' } as never))
  screen.rerender(showing('Profile saved'))
  expect(screen.getByText('Profile saved')).toBeOnTheScreen()
})
