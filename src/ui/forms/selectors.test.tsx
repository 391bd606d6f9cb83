/*
 * Tries the selector fields through presses and typing, and the two comparing functions on plain
 * values. The tests of lists render a field, press its content to open the dialog, then check the
 * calls to the owner and what is left on the screen. The two tests about scrolling share
 * openWeights, which turns on fake timers, and each turns the real ones back on at its end. The
 * date tests wrap the field in a small form that keeps the date in state and passes it back.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { FlatList, Text, TextInput } from 'react-native'
import { DateSelector } from '@/ui/forms/DateSelector'
import { DualValueSelector } from '@/ui/forms/DualValueSelector'
import { MultiSelector } from '@/ui/forms/MultiSelector'
import { isAmongSelected, isSelected } from '@/ui/forms/selectorValues'
import { SingleSelector } from '@/ui/forms/SingleSelector'

const field = () => <Text>The field</Text>
const child = { label: 'Child', value: 'child' }
const parent = { label: 'Parent', value: 'parent' }

test('picking one value tells the owner and closes the list', async () => {
  const onSelect = jest.fn()
  const onClose = jest.fn()
  render(
    <SingleSelector
      selectableValues={[child, parent]}
      onSelect={onSelect}
      onClose={onClose}
      renderValue={field}
    />,
  )
  await userEvent.press(screen.getByText('The field'))
  await userEvent.press(screen.getByText('Parent'))
  expect(onSelect.mock.calls).toEqual([[parent]])
  expect(onClose).toHaveBeenCalledTimes(1)
  // The value that wasn't picked is gone as well, which shows that the list has closed.
  expect(screen.queryByText('Child')).toBeNull()
})

test('several values are ticked one after the other until "DONE"', async () => {
  const onSelect = jest.fn()
  render(
    <MultiSelector
      selectableValues={['Asthma', 'Diabetes']}
      selectedValues={['Asthma']}
      onSelect={onSelect}
      selectedItemIcon={<Text>yes</Text>}
      defaultItemIcon={<Text>no</Text>}
      renderValue={field}
    />,
  )
  await userEvent.press(screen.getByText('The field'))
  expect(screen.getByRole('checkbox', { name: /Asthma/ })).toBeChecked()
  await userEvent.press(screen.getByText('Diabetes'))
  await userEvent.press(screen.getByText('Asthma'))
  // Asthma stays in selectedValues throughout, yet its press is reported just like that of
  // Diabetes. Ticking and unticking is left to the owner.
  expect(onSelect.mock.calls).toEqual([['Diabetes'], ['Asthma']])
  await userEvent.press(screen.getByText('DONE'))
  expect(screen.queryByText('Asthma')).toBeNull()
})

test('two columns report each its own part, and stay open', async () => {
  const onSelect = jest.fn()
  render(
    <DualValueSelector
      selectableValues={{ values1: [4, 5, 6], values2: [10, 11] }}
      selectedValue={{}}
      onSelect={onSelect}
      renderValue={field}
    />,
  )
  await userEvent.press(screen.getByText('The field'))
  await userEvent.press(screen.getByText('5'))
  await userEvent.press(screen.getByText('11'))
  // Each call carries only the column that was pressed, so an owner has to merge it into the value
  // it holds.
  expect(onSelect.mock.calls).toEqual([[{ value1: 5 }], [{ value2: 11 }]])
})

function openWeights() {
  // Has to come before the dialog opens, because the list starts its timer when it mounts.
  jest.useFakeTimers()
  // A spy on the prototype can outlive its test, so calls from an earlier one are cleared before
  // they are counted here.
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockReset()
  // Runs from "30 kg" to "119 kg", which puts "80 kg" at index 50.
  const weights = Array.from({ length: 90 }, (_, index) => `${index + 30} kg`)
  render(
    <SingleSelector
      selectableValues={weights}
      selectedValue="80 kg"
      onSelect={jest.fn()}
      renderValue={field}
    />,
  )
  fireEvent.press(screen.getByText('The field'))
  return scroll
}

test('a closed list no longer tries to scroll to its value', () => {
  const scroll = openWeights()
  act(() => jest.advanceTimersByTime(500))
  expect(scroll).toHaveBeenCalledWith(expect.objectContaining({ index: 50, viewPosition: 0.5 }))

  const failure = { index: 50, highestMeasuredFrameIndex: 9, averageItemLength: 48 }
  // The mocked scroll can't fail by itself, so the failure is sent by hand. It starts the timer
  // for another try, which closing the dialog must cancel.
  fireEvent(screen.UNSAFE_getByType(FlatList), 'scrollToIndexFailed', failure)
  fireEvent.press(screen.getByText('CLOSE'))
  // Ten times the wait, so a try that was left over would have run by now. The one call counted is
  // the first scroll.
  act(() => jest.advanceTimersByTime(5_000))
  expect(scroll).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})

test('a list stays where it is under the finger', () => {
  const scroll = openWeights()
  fireEvent(screen.getByText('31 kg'), 'pressIn')
  act(() => jest.advanceTimersByTime(500))
  expect(scroll).not.toHaveBeenCalled()
  jest.useRealTimers()
})

// When both sides have a value, the labels don't matter: "Child" and "Kind" match through "child",
// while 7 and 8 keep two equal names apart. In the last case neither has a value, so "A" is
// compared with "B".
test.each([
  ['nothing selected', 'Child', undefined, false],
  ['two texts', 'Child', 'Child', true],
  ['a record and a text', child, 'Child', true],
  ['a text and a record', 'Child', child, true],
  ['records with equal values', child, { label: 'Kind', value: 'child' }, true],
  ['two people of one name', { label: 'Ravi', value: 7 }, { label: 'Ravi', value: 8 }, false],
  ['records without values', { label: 'A' }, { label: 'B' }, false],
])('one selected value: %s', (_case, value, selected, expected) => {
  expect(isSelected(value, selected)).toBe(expected)
})

// Stricter than the single case: a record doesn't match a text here even if its label agrees.
test.each([
  ['a text', 'Asthma', ['Asthma'], true],
  ['a record with the same value', child, [{ label: 'Kind', value: 'child' }], true],
  ['a record whose label alone agrees', child, ['Child'], false],
])('several selected values: %s', (_case, value, selected, expected) => {
  expect(isAmongSelected(value, selected)).toBe(expected)
})

test('the typed date moves the focus on, and back when a part is emptied', async () => {
  const focused: string[] = []
  jest.spyOn(TextInput.prototype, 'focus').mockImplementation(function (this: TextInput) {
    focused.push(this.props.testID ?? '')
  })
  function Form() {
    const [date, setDate] = useState({ date: '', month: '', year: '' })
    return <DateSelector date={date} updateDate={setDate} />
  }
  render(<Form />)
  fireEvent.changeText(screen.getByTestId('date-input'), '1')
  fireEvent.changeText(screen.getByTestId('date-input'), '15')
  fireEvent.changeText(screen.getByTestId('month-input'), '1')
  // The month still holds its "1" when the key arrives, since no change of text is sent along with
  // it.
  fireEvent(screen.getByTestId('month-input'), 'keyPress', { nativeEvent: { key: 'Backspace' } })
  await waitFor(() => expect(focused).toEqual(['month-input', 'date-input']))
})

test('a day or month of one digit gets its zero when it is left', () => {
  function Form() {
    const [date, setDate] = useState({ date: '', month: '', year: '' })
    return <DateSelector date={date} updateDate={setDate} />
  }
  render(<Form />)
  // Types the texts in turn into one part, leaves it and returns what it then shows. The form
  // stays mounted between calls, so each call starts from what the last one left.
  const shownAfter = (part: string, ...texts: string[]) => {
    for (const text of texts) fireEvent.changeText(screen.getByTestId(part), text)
    fireEvent(screen.getByTestId(part), 'blur')
    return screen.getByTestId(part).props.value as string
  }
  expect(['5', '0', '', '15'].map(text => shownAfter('date-input', text))).toEqual(['05', '0', '', '15'])
  expect(shownAfter('month-input', '8')).toBe('08')
  // One that is left over from deleting doesn't.
  expect(shownAfter('month-input', '1', '12', '1')).toBe('1')
  // Here the "1" is typed into an emptied part and gets its zero, while the "1" above remained
  // from "12".
  expect(shownAfter('month-input', '', '1')).toBe('01')
  expect(shownAfter('year-input', '1')).toBe('1')
})
