import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { network } from '@/platform/device/network'
import { lazyComponent } from '@/ui/loading/lazyComponent'

const Page = ({ name }: { name: string }) => <Text>{`Page ${name}`}</Text>
const Meanwhile = () => <Text>Loading</Text>

test('a component loaded ahead is there at once, another after its loader', async () => {
  const Ahead = lazyComponent(async () => Page, Meanwhile)
  await Ahead.load()
  render(<Ahead name="one" />)
  expect(screen.queryByText('Loading')).toBeNull()
  expect(screen.getByText('Page one')).toBeVisible()

  const OnFirstUse = lazyComponent(async () => Page, Meanwhile)
  render(<OnFirstUse name="two" />)
  expect(screen.getByText('Loading')).toBeVisible()
  expect(await screen.findByText('Page two')).toBeVisible()
})

test('code that could not be fetched is fetched when the connection returns', async () => {
  let isOnline = false
  let tellConnection: (isConnected: boolean) => void = () => {}
  jest.spyOn(network, 'isConnected').mockImplementation(() => isOnline)
  jest.spyOn(network, 'onChange').mockImplementation(listener => {
    tellConnection = listener
    return () => {}
  })
  const Lost = lazyComponent(async () => {
    if (!isOnline) throw new Error('offline')
    return Page
  }, Meanwhile)
  render(<Lost name="three" />)
  await act(async () => {})
  expect(screen.getByText('Loading')).toBeVisible()

  isOnline = true
  tellConnection(true)
  expect(await screen.findByText('Page three')).toBeVisible()
})
