/*
 * Opens each gallery example, then presses each of its openers in a gallery drawn afresh, and
 * waits for the network to fall quiet after each step.
 */
import { fireEvent, render, screen } from '@testing-library/react-native/pure'
import { EXAMPLES, Gallery } from '@/ui/gallery/Gallery'
import { Openers } from '@/ui/gallery/shells/Openers'
import { faults, see, settle } from './phone/steps'

afterEach(() => screen.unmount())

test.each(EXAMPLES)('the kit’s $title, and everything that opens there', async example => {
  render(<Gallery examples={[example]} />)
  await see(example.title)
  await settle()
  // Must be read before the first unmount. The keys are also the test IDs pressed below.
  const names = screen.UNSAFE_queryAllByType(Openers).flatMap(({ props }) => Object.keys(props.open))
  for (const name of names) {
    // Draws the gallery again for each example, since presses don't work behind an open sheet.
    screen.unmount()
    render(<Gallery examples={[example]} />)
    await see(example.title)
    fireEvent.press(screen.getByTestId(name))
    await settle()
    if (name.startsWith('Break ')) {
      await see('Try again')
      // Takes out only the planned fault, so any other stays in `faults`.
      for (const fault of faults) if (fault.includes('Broken on purpose')) faults.delete(fault)
    }
  }
})
