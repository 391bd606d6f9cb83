/** @jest-environment node */
import { type Company, startCompany } from './company'
import { KNOWN_NUMBERS } from './data/knownCustomers'
import { ask, bearer } from './testing/ask'

const MINUTE_MS = 60_000
/**
 * The clock that every company here reads. Tests move it on and nothing sets it back, so they rely
 * on time passed and not on the hour.
 */
let time = Date.parse('2026-03-02T04:00:00Z')
let company: Company

// Each test gets a new company without a state file, so codes, tokens and faults don't carry over.
beforeEach(async () => {
  company = await startCompany({ now: () => time })
})
// Closing stops the company's timer and its two servers, which would otherwise outlive the test.
afterEach(() => company.close())

const getCustomer = (access: string) =>
  ask(`${company.settings.API_HOST}/customer/`, { headers: bearer(access) })
const renew = (refresh: unknown) =>
  ask(`${company.settings.AUTH_HOST}/user/refresh/token/`, { json: { refresh } })
const sendCode = (mobile_number: unknown, more = {}) =>
  ask(`${company.settings.AUTH_HOST}/user/otp/generate/`, { json: { mobile_number, ...more } })
const validate = (mobile_number: string, otp: string) =>
  ask(`${company.settings.AUTH_HOST}/user/otp/validate/`, {
    json: { mobile_number, otp, is_firebase_token_required: true },
  })

describe('signing in', () => {
  test('a new customer gives a name, and is known from then on', async () => {
    await sendCode(KNOWN_NUMBERS.new)
    const { json: tokens } = await validate(KNOWN_NUMBERS.new, company.otpFor(KNOWN_NUMBERS.new))
    // The token is valid, but no customer exists for this number yet: hence 404 and not 401.
    expect((await getCustomer(tokens.access)).status).toBe(404)

    const create = (first_name: string) =>
      ask(`${company.settings.API_HOST}/customer/`, { json: { first_name }, headers: bearer(tokens.access) })
    expect(await create('4')).toMatchObject({
      status: 400,
      json: { full_name: [expect.any(String), expect.any(String)] },
    })
    expect((await create('Ira Sen')).json.result).toMatchObject({
      first_name: 'Ira Sen',
      has_onboarded: true,
    })
    expect((await getCustomer(tokens.access)).json.result).toMatchObject({ first_name: 'Ira Sen' })
  })

  test('a code serves once, and only the right one', async () => {
    await sendCode(KNOWN_NUMBERS.returning)
    const code = company.otpFor(KNOWN_NUMBERS.returning)
    // The right code might itself be "0000", so the wrong one is chosen to differ from it.
    const wrong = code === '0000' ? '0001' : '0000'
    expect(await validate(KNOWN_NUMBERS.returning, wrong)).toMatchObject({
      status: 400,
      json: { auth_failure: [expect.any(String)] },
    })
    // The wrong attempt before this didn't use up the code. This successful one does, so the same
    // code fails on the next line.
    expect((await validate(KNOWN_NUMBERS.returning, code)).status).toBe(200)
    expect((await validate(KNOWN_NUMBERS.returning, code)).status).toBe(400)
  })

  test('too many codes are refused until the first is ten minutes old', async () => {
    for (let sent = 0; sent < 6; sent++) expect((await sendCode(KNOWN_NUMBERS.delhi)).status).toBe(200)
    time += MINUTE_MS
    // One minute has passed since the first code, which leaves 600 - 60 = 540 seconds to wait.
    expect(await sendCode(KNOWN_NUMBERS.delhi)).toMatchObject({ status: 429, json: { ttl: 540 } })
    // Together with the minute above this makes exactly ten, the first moment at which a code is
    // sent again.
    time += 9 * MINUTE_MS
    expect((await sendCode(KNOWN_NUMBERS.delhi)).status).toBe(200)
  })

  // The second row has ten digits but the wrong type; the third is a text of ten digits that isn't
  // a mobile number.
  test.each([
    ['no number', undefined],
    ['a number as a number', 9000000002],
    ['a landline', '0801234567'],
  ])('%s is refused', async (_name, number) => {
    expect(await sendCode(number)).toMatchObject({
      status: 400,
      json: { mobile_number: [expect.any(String)] },
    })
  })
})

describe('tokens', () => {
  test('a refresh token works until the new access token is used', async () => {
    const old = company.signIn(KNOWN_NUMBERS.returning)
    company.tokens.expire()
    expect((await getCustomer(old.access)).status).toBe(401)

    // The answer to the first renewal gets lost, so the client still has only the old refresh
    // token. That token must work once more, or the customer would be signed out.
    company.faults.add({ path: '/user/refresh/token/', harm: { kind: 'broken' }, times: 1 })
    await expect(renew(old.refresh)).rejects.toThrow()
    const renewed = await renew(old.refresh)
    // Using the new access token shows that it arrived. From here on the old refresh token is
    // refused with 403, while a missing one gives 400.
    expect((await getCustomer(renewed.json.access)).status).toBe(200)
    expect((await renew(old.refresh)).status).toBe(403)
    expect((await renew(undefined)).status).toBe(400)
  })

  test('an access token ends with its lifetime', async () => {
    company.tokens.lifetimeSeconds = 30
    const { access } = company.signIn(KNOWN_NUMBERS.returning)
    // The lifetime of 30 seconds excludes its end: the token works at 29,999 ms and is refused at
    // 30,000.
    time += 29_999
    expect((await getCustomer(access)).status).toBe(200)
    time += 1
    expect((await getCustomer(access)).status).toBe(401)
  })
})

describe('faults', () => {
  const cities = () => ask(`${company.settings.SCHEDULER}/hub/cities/`)
  // The requests go one after another, because the faults count them and the expected lists depend
  // on their order.
  const statuses = async (calls: number) => {
    const seen: number[] = []
    for (let call = 0; call < calls; call++) seen.push((await cities()).status)
    return seen
  }

  test('harm so many requests, every so many, or until cleared', async () => {
    company.faults.add({ host: 'SCHEDULER', harm: { kind: 'refused', status: 500 }, times: 2 })
    expect(await statuses(3)).toEqual([500, 500, 200])
    // With `every: 2` the first request passes and the second is harmed, so four requests give two
    // refusals. This fault has no `times`, and goes on until `end` is called.
    const end = company.faults.add({
      path: '/hub/*',
      harm: { kind: 'refused', status: 429, body: { ttl: 5 } },
      every: 2,
    })
    expect(await statuses(4)).toEqual([200, 429, 200, 429])
    end()
    // The path doesn't match `/hub/cities/`, so both requests pass. This also shows that `end`
    // removed the fault before it.
    company.faults.add({ path: '/task/*', harm: { kind: 'refused', status: 500 } })
    expect(await statuses(2)).toEqual([200, 200])
  })

  test('a broken answer is lost, though its request took effect', async () => {
    company.faults.add({ path: '/user/otp/generate/', harm: { kind: 'broken' }, times: 1 })
    // The request fails for the caller, but the code was made before the answer was lost, and
    // signing in with it works.
    await expect(sendCode(KNOWN_NUMBERS.returning)).rejects.toThrow()
    const code = company.otpFor(KNOWN_NUMBERS.returning)
    expect((await validate(KNOWN_NUMBERS.returning, code)).status).toBe(200)
  })
})

test('the log keeps headers, query and form parts as they were sent', async () => {
  // Two parts share the name "name", and each text holds its position. A log that kept parts by
  // name would lose one of them, and a changed order would show.
  const body = ['name', 'test_list', 'name']
    .map((name, position) => `--x\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n[${position}]\r\n`)
    .join('')
  // The query has `b` before `a`, so sorting or rebuilding it would fail the comparison below.
  await ask(`${company.settings.API_HOST}/customer/lead/?b=2&a=1`, {
    body: `${body}--x--\r\n`,
    headers: { 'content-type': 'multipart/form-data; boundary=x', 'user-agent': '4.2.0/android/4.2.0' },
  })
  expect(company.log.last({ host: 'API_HOST', method: 'POST' })).toMatchObject({
    path: '/customer/lead/',
    query: 'b=2&a=1',
    headers: { 'user-agent': '4.2.0/android/4.2.0' },
    parts: [
      { name: 'name', text: '[0]' },
      { name: 'test_list', text: '[1]' },
      { name: 'name', text: '[2]' },
    ],
  })
})
