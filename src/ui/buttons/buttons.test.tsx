import { NavigationContainer } from '@react-navigation/native'
import { render, screen, userEvent } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { AnimatedSubmitButton } from '@/ui/buttons/AnimatedSubmitButton'
import { AppButton } from '@/ui/buttons/AppButton'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { GradientSubmitButton } from '@/ui/buttons/GradientSubmitButton'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { KitAppButton } from '@/ui/kit/KitAppButton'
import { lightTheme } from '@/ui/theme'

const show = (element: ReactElement) =>
  render(<NavigationContainer theme={lightTheme}>{element}</NavigationContainer>)

const pressed = jest.fn()
beforeEach(() => pressed.mockClear())

test.each([
  ['AppButton', () => <AppButton label="Go" onPress={pressed} />, 1],
  ['AppButton, loading', () => <AppButton label="Go" onPress={pressed} isLoading />, 1],
  ['AppButton, loading and disabled', () => <AppButton label="Go" onPress={pressed} isLoading disabled />, 0],
  ['KitAppButton, loading', () => <KitAppButton label="Go" onPress={pressed} isLoading />, 1],
  ['SubmitButton', () => <SubmitButton buttonText="Go" onSubmit={pressed} />, 1],
  ['SubmitButton, loading', () => <SubmitButton buttonText="Go" onSubmit={pressed} isLoading />, 0],
  ['SubmitButton, disabled', () => <SubmitButton buttonText="Go" onSubmit={pressed} disabled />, 0],
  ['GradientSubmitButton', () => <GradientSubmitButton buttonText="Go" onSubmit={pressed} />, 1],
  [
    'GradientSubmitButton, loading',
    () => <GradientSubmitButton buttonText="Go" onSubmit={pressed} isLoading />,
    0,
  ],
  ['CustomButton, danger, disabled', () => <CustomButton label="Go" onPress={pressed} danger disabled />, 0],
  ['AnimatedSubmitButton, loading', () => <AnimatedSubmitButton label="Go" onPress={pressed} isLoading />, 0],
  [
    'AnimatedSubmitButton, loading but enabled',
    () => <AnimatedSubmitButton label="Go" onPress={pressed} isLoading disabled={false} />,
    1,
  ],
])('%s', async (_name, button, presses) => {
  show(button())
  await userEvent.press(screen.getByLabelText('Go'))
  expect(pressed).toHaveBeenCalledTimes(presses)
})

test('tests find a button by its label, a screen reader says it', () => {
  show(<AppButton label=" Contact  support " />)
  expect(screen.getByTestId('Contact--support')).toHaveAccessibleName(' Contact  support ')
})
