import { render, screen, userEvent } from '@testing-library/react-native'
import { TapSelect } from '@/ui/buttons/TapSelect'

const options = ['A', 'B', 'C'].map(value => ({ value, label: value }))
const [a, b] = options
const onUpdate = jest.fn()
beforeEach(() => onUpdate.mockClear())

const press = async (...labels: string[]) => {
  for (const label of labels) await userEvent.press(screen.getByLabelText(label))
}
const reports = () => onUpdate.mock.calls.map(([selection]) => selection)

test('a single choice is replaced, and never empties', async () => {
  render(<TapSelect options={options} value={[{ value: 'unknown' }]} onUpdate={onUpdate} />)
  expect(screen.queryByRole('radio', { checked: true })).toBeNull()
  await press('A', 'A', 'B')
  expect(reports()).toEqual([[a], [a], [b]])
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('B')
})

test('of several choices each goes on and off, in the order of the presses', async () => {
  render(<TapSelect options={options} value={[{ value: 'C' }]} multi onUpdate={onUpdate} />)
  await press('A', 'B', 'A')
  const given = { value: 'C' }
  expect(reports()).toEqual([
    [given, a],
    [given, a, b],
    [given, b],
  ])
})

test('it follows a new list of the caller, and reports nothing while disabled', async () => {
  const { rerender } = render(<TapSelect options={options} onUpdate={onUpdate} />)
  await press('A')
  rerender(<TapSelect options={options} value={[{ value: 'B' }]} disabled onUpdate={onUpdate} />)
  await press('C')
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('B')
  expect(onUpdate).toHaveBeenCalledTimes(1)
})
