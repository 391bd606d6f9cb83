/*
 * Renders the two inputs and checks what customers would see and press. The first test follows the
 * border of a field with an error through focus and blur. The second presses a disabled check box
 * with and without a handler in `buttonProps`.
 */
import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { CheckBox } from '@/ui/inputs/CheckBox'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { lightTheme } from '@/ui/theme'

const show = (element: ReactElement) =>
  render(<NavigationContainer theme={lightTheme}>{element}</NavigationContainer>)

/**
 * The border belongs to a view around the input, not to the input itself. So this climbs from
 * parent to parent until a style has a `borderColor`, and returns undefined if it passes the root.
 */
function borderAround(element: ReactTestInstance | null): unknown {
  if (!element) return undefined
  return StyleSheet.flatten(element.props.style)?.borderColor ?? borderAround(element.parent)
}

test('focus outshines an error on the border, and the error stays written', () => {
  const onBlur = jest.fn()
  show(<InputWithIconAndLabel label="Name" error="Enter a name" showTextError onBlur={onBlur} />)
  const field = screen.getByLabelText('Name')
  // A function, because the colour has to be read afresh after each event.
  const border = () => borderAround(screen.getByLabelText('Name'))
  expect(border()).toBe('#cb0000')
  fireEvent(field, 'focus')
  expect(border()).toBe('#ffc16c')
  fireEvent(field, 'blur')
  expect(border()).toBe('#cb0000')
  expect(onBlur).toHaveBeenCalledTimes(1)
  expect(screen.getByText('Enter a name')).toBeVisible()
})

test('a disabled check box leaves presses to the handler of its button properties', async () => {
  const [own, extra] = [jest.fn(), jest.fn()]
  const icon = { uri: 'check.png' }
  const box = { selectedIcon: icon, defaultIcon: icon, label: 'Fasting', onPress: own, isDisabled: true }
  const { rerender } = render(<CheckBox {...box} />)
  await userEvent.press(screen.getByLabelText('Fasting'))
  rerender(<CheckBox {...box} buttonProps={{ onPress: extra }} />)
  await userEvent.press(screen.getByLabelText('Fasting'))
  // There were two presses: the first reached no handler, the second only `extra`.
  expect([own.mock.calls.length, extra.mock.calls.length]).toEqual([0, 1])
})
