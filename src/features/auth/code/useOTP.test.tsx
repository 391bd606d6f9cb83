/*
 * Tests useOTP against a pretended server, a pretended message reader and recorded analytics
 * calls. Each test opens the step through openCodeStep, then types through updateOtp or plays the
 * phone through the captured reader. The tests that hold an answer back decide themselves when it
 * arrives, which makes the races between two codes, or between an answer and leaving, repeatable.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { useOTP } from '@/features/auth/code/useOTP'
import { smsCode } from '@/platform/device/input/smsCode'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

const TOKENS = { access: 'a', refresh: 'r', custom_token: 'c' }

type Reader = Parameters<typeof smsCode.listen>[0]
type Step = { from?: 'login' | 'delete'; answer?: () => Answer | Promise<Answer> }

/** Opens the step of the code, and lets the test play the phone that reads a message. */
function openCodeStep({ from, answer = () => [200, TOKENS] }: Step = {}) {
  freshStore()
  listenToServices()
  const sent = pretendServer(answer)
  // The hook's effect hands over its callbacks during renderHook, so the variable is filled before
  // a test can ask for it.
  let reader!: Reader
  jest.spyOn(smsCode, 'listen').mockImplementation(given => {
    reader = given
    return () => undefined
  })
  const onVerificationSuccess = jest.fn()
  const { result, unmount } = renderHook(() =>
    useOTP({ mobileNumber: '9876543210', onVerificationSuccess, from }),
  )
  return { step: result, leave: unmount, reader: () => reader, sent, onVerificationSuccess }
}

// Typing fills the code and its effect sends it. The read code equals it, so updateOtp submits
// again, but codeUnderWay already holds '1234'. It keeps that value after acceptance, so the last
// submitOtp sends nothing either.
test('a code that is typed and read from its message is checked once', async () => {
  const { step, reader, sent, onVerificationSuccess } = openCodeStep()
  act(() => step.current.updateOtp('1234'))
  act(() => reader().onCode('1234'))
  await waitFor(() => expect(onVerificationSuccess).toHaveBeenCalledWith(TOKENS))
  await act(() => step.current.submitOtp())
  expect(sent.map(({ body }) => body)).toEqual([
    { otp: '1234', mobile_number: '9876543210', is_firebase_token_required: true },
  ])
})

test('a code that got no answer is checked again when the phone reads it again', async () => {
  // The first request gets no answer, the second is accepted.
  const answers: Answer[] = [undefined, [200, TOKENS]]
  const { step, reader, onVerificationSuccess } = openCodeStep({ answer: () => answers.shift() })
  act(() => step.current.updateOtp('1234'))
  // The error appears when codeUnderWay has been cleared. A code read before that would be ignored
  // as still under way.
  await waitFor(() => expect(step.current.error).toBeDefined())
  act(() => reader().onCode('1234'))
  await waitFor(() => expect(onVerificationSuccess).toHaveBeenCalledWith(TOKENS))
})

// The refusal of '1111' finds '2222' in codeUnderWay, so it must leave the error and the loading
// state alone.
test('a late refusal doesn’t disturb the check of a newer code', async () => {
  const refusals: ((answer: Answer) => void)[] = []
  const { step } = openCodeStep({ answer: () => new Promise(resolve => refusals.push(resolve)) })
  act(() => step.current.updateOtp('1111'))
  act(() => step.current.updateOtp('2222'))
  await waitFor(() => expect(refusals).toHaveLength(2))
  await act(async () => refusals[0]?.([400, { auth_failure: ['The code is not right.'] }]))
  // The event is sent even for an outdated code. Waiting for it proves that the late refusal has
  // been handled before the state is checked.
  await waitFor(() => expect(told).toContainEqual(['mixpanel', 'track', 'Submit OTP', expect.anything()]))
  expect(step.current).toMatchObject({ error: undefined, isLoading: true })

  await act(async () => refusals[1]?.([400, { auth_failure: ['The code is not right.'] }]))
  await waitFor(() => expect(step.current).toMatchObject({ error: expect.any(String), isLoading: false }))
})

test('an answer that comes after the customer has gone back signs nobody in', async () => {
  let accept!: (answer: Answer) => void
  const { step, leave, sent, onVerificationSuccess } = openCodeStep({
    answer: () => new Promise(resolve => (accept = resolve)),
  })
  act(() => step.current.updateOtp('1234'))
  // accept is assigned only when the request arrives, so the test must not leave earlier.
  await waitFor(() => expect(sent).toHaveLength(1))
  leave()
  accept([200, TOKENS])
  await whenSent()
  expect(onVerificationSuccess).not.toHaveBeenCalled()
  expect(told).toEqual([])
})

// '1' is shorter than four digits, so it clears the message without sending a request.
test('the message about the reader’s time-out stays until the customer types', () => {
  const { step, reader } = openCodeStep()
  act(() => reader().onTimeout())
  expect(step.current.error).toBe('Auto-reading OTP failed !!')
  act(() => step.current.updateOtp('1'))
  expect(step.current.error).toBeUndefined()
})

test('a code that confirms a deletion counts as no sign-in', async () => {
  const { step } = openCodeStep({ from: 'delete' })
  act(() => step.current.updateOtp('1234'))
  const number = '+919876543210'
  // The whole list is compared, so an added sign-in event would fail the test.
  await waitFor(() =>
    expect(told).toEqual([
      ['cleverTap', 'profileLogin', { Identity: number, Phone: number }],
      [
        'mixpanel',
        'track',
        'Submit OTP',
        expect.objectContaining({ Successful: 'Yes', mobile_number: '9876543210' }),
      ],
    ]),
  )
})
