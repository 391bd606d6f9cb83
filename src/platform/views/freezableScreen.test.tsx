import { act, render, screen } from '@testing-library/react-native'
import { createContext, use, useState } from 'react'
import { Text } from 'react-native'
import { FreezableScreen } from '@/platform/views/freezableScreen.web'

const News = createContext('')
const drawn: string[] = []

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function Page({ isSeen }: { isSeen: boolean }) {
  const news = use(News)
  const [first] = useState(news)
  drawn.push(`${news} ${isSeen ? 'seen' : 'hidden'}`)
  return <Text>{`${first}, then ${news}`}</Text>
}

test('a hidden screen learns that it is hidden, then rests, and comes back with its state', async () => {
  const draw = (news: string, isHidden: boolean) => (
    <News value={news}>
      <FreezableScreen isHidden={isHidden}>
        <Page isSeen={!isHidden} />
      </FreezableScreen>
    </News>
  )
  const { rerender } = render(draw('one', false))
  const redraw = (news: string, isHidden: boolean) => act(async () => rerender(draw(news, isHidden)))
  await redraw('one', true)
  await act(async () => jest.runAllTimers())
  await redraw('two', true)
  await redraw('three', true)
  expect(drawn).toEqual(['one seen', 'one hidden'])

  await redraw('four', false)
  expect(drawn.at(-1)).toBe('four seen')
  expect(screen.getByText('one, then four')).toBeVisible()
})
