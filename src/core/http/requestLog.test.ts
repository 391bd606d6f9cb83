/*
 * Sends the same kind of request before, during and after a subscription, and expects the log to
 * hold the middle one alone.
 */
import { loggedFetch, requestLog } from '@/core/http/requestLog'
import { pretendServer } from '@/testing/pretendedServer'

const checkOtp = (address = 'https://api.test/user/otp/validate/') =>
  loggedFetch(address, { method: 'POST', body: JSON.stringify({ otp: '4821', mobile_number: '9876543210' }) })

test('requests are captured only while somebody looks, with their secrets masked', async () => {
  const answer = {
    access: 'secret-a',
    refresh: 'secret-r',
    link: '/invoice/?token=secret-i',
    name: 'Asha',
    data: [{ id: 'BLR7', uuid: 'secret-u' }],
  }
  pretendServer(() => [200, answer])

  await checkOtp()
  // The listener does nothing. Its presence alone turns recording on.
  const stop = requestLog.subscribe(() => {})
  await checkOtp('https://api.test/order/?oms_request_id=7&token=secret-o')
  stop()
  await checkOtp()

  // The list is read after `stop()`, since ending a subscription doesn't empty it.
  const [request, ...others] = requestLog.requests()
  expect(others).toEqual([])
  expect(request).toMatchObject({ method: 'POST', status: 200, sent: expect.stringContaining('9876543210') })
  expect(request?.address).toContain('oms_request_id=7')
  expect(request?.answer).toContain('Asha')
  // The answer's tokens, link and uuid contain "secret", and 4821 is the otp in the body.
  expect(JSON.stringify(request)).not.toMatch(/secret|4821/)
})
