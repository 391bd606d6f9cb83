import { fireEvent, render, screen } from '@testing-library/react-native/pure'
import { Gallery } from '@/ui/gallery/Gallery'
import { Openers } from '@/ui/gallery/shells/Openers'
import { faults, see, settle } from './phone/steps'

test('the kit’s page, and everything that opens from it', async () => {
  render(<Gallery />)
  await see('Bottom sheets')
  const names = screen.UNSAFE_getAllByType(Openers).flatMap(({ props }) => Object.keys(props.open))
  for (const name of names) {
    // Afresh for each: behind an open sheet no press arrives.
    screen.unmount()
    render(<Gallery />)
    await see('Bottom sheets')
    fireEvent.press(screen.getAllByTestId(name)[0]!)
    await settle()
    if (name.startsWith('Break ')) {
      await see('Try again')
      for (const fault of faults) if (fault.includes('Broken on purpose')) faults.delete(fault)
    }
  }
})
