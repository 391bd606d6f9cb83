import { fireEvent, render, screen } from '@testing-library/react-native/pure'
import { Gallery } from '@/ui/gallery/Gallery'
import { Openers } from '@/ui/gallery/shells/Openers'
import { see, settle } from './phone/steps'

test('the kit’s page, and everything that opens from it', async () => {
  render(<Gallery />)
  await see('Bottom sheets')
  const names = screen.UNSAFE_getAllByType(Openers).flatMap(({ props }) => Object.keys(props.open))
  for (const name of names) {
    fireEvent.press(screen.getAllByTestId(name, { includeHiddenElements: true })[0]!)
    await settle()
  }
})
