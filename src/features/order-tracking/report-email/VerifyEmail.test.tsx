import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { VerifyEmail } from '@/features/order-tracking/report-email/VerifyEmail'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const verifyEmail = jest.fn(async () => undefined)
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(1_000 * seconds))
const button = () => screen.getByRole('button', { name: /^Resend/ })

test('the link can be sent again 59 seconds after it was', () => {
  const card = (isSent?: boolean, maskedEmail = 'm•••@example.com') => (
    <VerifyEmail
      email="meera@example.com"
      maskedEmail={maskedEmail}
      onUpdateEmail={() => undefined}
      verifyEmail={verifyEmail}
      clickedOnResend={() => true}
      sentEmailOnLoad={isSent}
    />
  )
  render(card(undefined, ''))
  fireEvent.press(button())
  expect(verifyEmail).not.toHaveBeenCalled()

  screen.rerender(card())
  fireEvent.press(button())
  fireEvent.press(button())
  expect(verifyEmail.mock.calls).toEqual([['meera@example.com']])
  expect(button()).toHaveTextContent('Resend in 00:59')
  pass(50)
  expect(button()).toHaveTextContent('Resend in 00:09')
  pass(9)
  expect(button()).toHaveTextContent('Resend')
  expect(button()).toBeEnabled()

  screen.rerender(card(true))
  expect(button()).toHaveTextContent('Resend in 00:59')
  screen.unmount()
  expect(jest.getTimerCount()).toBe(0)
})
