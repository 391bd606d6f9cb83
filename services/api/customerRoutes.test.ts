/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS, POSITIONS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'

type Call = { method?: string; json?: unknown }

/**
 * Signs in once and returns a function that sends each call with that token. A call that has
 * `json` but no `method` goes out as a POST.
 */
const asCustomer = (company: Company, number: string) => {
  const { access } = company.signIn(number)
  return (host: 'API_HOST' | 'API_HOST_V2', where: string, call: Call = {}) =>
    ask(company.settings[host] + where, { ...call, headers: bearer(access) })
}

describe('one company', () => {
  let company: Company
  beforeEach(async () => {
    // The clock stands still on 2 March 2026. A child born on 3 March 2019 is therefore still 6,
    // one day before the seventh birthday.
    company = await startCompany({ now: () => Date.parse('2026-03-02T04:00:00Z') })
  })
  afterEach(() => company.close())

  test('a new family member stands right behind the customer, everywhere', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.returning)
    const json = { name: 'Dev Nair', relationship: 'child', gender: 'm', dob: '2019-03-03' }
    const { json: created } = await call('API_HOST', '/customer/relation/', { json })
    expect(created).toMatchObject({ ...json, age: 6 })
    const { json: customer } = await call('API_HOST', '/customer/')
    const { json: family } = await call('API_HOST_V2', '/customer/relation/')
    // `toMatchObject` wants arrays of equal length, so the lists are cut to their first two
    // entries. Both answers have to agree, as the app can read the family from either.
    for (const members of [customer.result.customer_relations, family.members])
      expect(members.slice(0, 2)).toMatchObject([{ relationship: 'self' }, { id: created.id }])
  })

  test('the customer’s own entry among the family follows the profile', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.returning)
    const json = { first_name: 'Mira', gender: 'other', dob: '1990-01-02' }
    await call('API_HOST', '/customer/', { method: 'PATCH', json })
    const { json: family } = await call('API_HOST_V2', '/customer/relation/')
    // The last name wasn't sent and is kept from the profile, and `other` is shortened to the
    // letter that family entries use.
    expect(family.members[0]).toMatchObject({ name: 'Mira Raghavan', gender: 'o', dob: '1990-01-02' })
  })

  test('a merge hides the second entry of a person, and impossible merges are refused', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.returning)
    const merge = (master_member: number, merge_members: number[]) =>
      call('API_HOST', '/customer/relation/merge/', {
        json: { master_member, merge_members, is_manual: true },
      })
    // An entry can't be merged with itself, nor with an id that is not in the family.
    expect((await merge(2004, [2004])).status).toBe(400)
    expect((await merge(2004, [1])).status).toBe(400)
    // After the merge the pair is no longer suggested in `member_groups` but listed as being
    // merged.
    expect((await merge(2004, [2005])).json).toMatchObject({
      member_groups: [],
      member_groups_under_merge: [{ master_member: 2004, merge_members: [2005] }],
    })
  })

  test('a merge into the customer names the customer as the master member', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.doubled)
    // Here the target is the customer, so the request has `master_customer` in place of
    // `master_member`. The answer still puts 1007 under `master_member`, and the two entries that
    // were not sent stay together as a suggestion.
    const json = { master_customer: 1007, merge_members: [2041], match_algo_version: 'v2', is_manual: false }
    expect((await call('API_HOST', '/customer/relation/merge/', { json })).json).toMatchObject({
      member_groups: [{ members: [2042, 2043] }],
      member_groups_under_merge: [{ master_member: 1007, merge_members: [2041] }],
    })
  })

  test('a deleted address is gone from the list and from the customer', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.returning)
    const { json } = await call('API_HOST', '/customer/address/')
    const [first, ...others] = json.data
    // Deleting is a PATCH with a flag, sent along with the whole address.
    await call('API_HOST', `/customer/address/${first.id}/`, {
      method: 'PATCH',
      json: { ...first, is_deleted: true },
    })
    // `toEqual` also checks that the other addresses keep their contents and their order.
    expect((await call('API_HOST', '/customer/address/')).json.data).toEqual(others)
    expect((await call('API_HOST', '/customer/')).json.result.customer_addresses).toEqual(others)
  })

  test('an e-mail address is one customer’s only, and hers once she opens its link', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.delhi)
    const change = (email: string) => call('API_HOST', '/customer/', { method: 'PATCH', json: { email } })
    const resend = (email: string) =>
      call('API_HOST', '/customer/resend_email_verification/', { json: { email } })
    // Reads what the company reveals about the address: it comes back masked, with whether it is
    // verified.
    const known = async () =>
      (await call('API_HOST', `/customer/email/?mobile_number=${KNOWN_NUMBERS.delhi}`)).json

    expect(await known()).toMatchObject({ email: '' })
    // The address is the returning customer's, written with capitals, so this also shows that
    // letter case makes no difference.
    expect(await change('Meera.Raghavan@example.com')).toMatchObject({
      status: 400,
      json: { email: [expect.any(String)] },
    })
    expect((await change('kabir@example.com')).status).toBe(200)
    // The message goes only to the address in the profile, so asking for another one is refused.
    expect((await resend('somebody@example.com')).status).toBe(400)
    expect((await resend('kabir@example.com')).status).toBe(200)
    expect(await known()).toMatchObject({ email: 'k•••@example.com', is_email_verified: false })

    const [order] = company.orders.ofCustomer(KNOWN_NUMBERS.delhi)
    // Read before the link is opened, to show that verifying the address also changes the live
    // record of an order placed earlier.
    const before = company.realtime.read(`/orders/${order?.uuid}`)
    // The link is opened without a bearer token, as it would be from a mail program.
    expect((await ask(company.verificationLinkFor('kabir@example.com')!)).status).toBe(200)
    expect(await known()).toMatchObject({ is_email_verified: true })
    expect(company.realtime.read(`/orders/${order?.uuid}`)).not.toEqual(before)
  })

  // `as const` keeps the places as literal types, so that they can index POSITIONS. A city that
  // isn't served gets an `error` in its answer instead of a code.
  test.each([
    ['bengaluru', { city_code: 'BLR' }],
    ['noida', { city_code: 'NOA' }],
    ['jaipur', { error: expect.any(String) }],
  ] as const)('a customer in %s learns whether the city is served', async (place, answer) => {
    const { latitude, longitude } = POSITIONS[place]
    const query = `latitude=${latitude}&longitude=${longitude}`
    const { json } = await ask(`${company.settings.API_HOST}/order/location/serviceable/?${query}`)
    expect(json).toMatchObject(answer)
  })

  test('a new photo is served at its address, and a file that is no picture doesn’t replace it', async () => {
    const call = asCustomer(company, KNOWN_NUMBERS.returning)
    // The body is written by hand so that a test can choose the content type of the file. It goes
    // to the same path and method as a change of the profile; being multipart is what makes it a
    // photo.
    const send = (type: string, body: string) => {
      const { access } = company.signIn(KNOWN_NUMBERS.returning)
      const head = `content-disposition: form-data; name="profile_image"; filename="me"\r\ncontent-type: ${type}`
      return ask(`${company.settings.API_HOST}/customer/`, {
        method: 'PATCH',
        headers: { ...bearer(access), 'content-type': 'multipart/form-data; boundary=x' },
        body: `--x\r\n${head}\r\n\r\n${body}\r\n--x--`,
      })
    }
    const { photo_url: address } = (await send('image/jpeg', 'a face')).json.result
    // The address is complete and opens without a token, so the app can use it directly as the
    // source of an image.
    expect(await ask(address)).toMatchObject({ status: 200, json: 'a face' })
    expect((await send('application/pdf', 'a paper')).status).toBe(400)
    // An empty file is refused even though its type is that of a picture.
    expect((await send('image/jpeg', '')).status).toBe(400)
    // Neither refused file has touched the photo, which still has its first address.
    expect((await call('API_HOST', '/customer/')).json.result.photo_url).toBe(address)
  })

  test('a slot fills until nobody is left, and opens again when it is released', async () => {
    const place = POSITIONS.bengaluru
    const { SCHEDULER } = company.settings
    const query = `latitude=${place.latitude}&longitude=${place.longitude}&request_date=2026-03-03`
    const slots = async () => (await ask(`${SCHEDULER}/task/public/available/slot/?${query}`)).json.result
    // A slot with at least two places is picked, so that it has to be filled in several steps.
    const [key, slot] = Object.entries<any>(await slots()).find(
      ([, each]) => each.available_tervos.length > 1,
    )!
    const lock = () =>
      ask(`${SCHEDULER}/task/lock/slot/multiple`, {
        json: {
          ...place,
          mobile_number: KNOWN_NUMBERS.returning,
          on_demand_slot: false,
          requested_collection_slots: [
            {
              slot_datetime: slot.slot_datetime,
              collection_sequence: 1,
              slot_duration: 10,
              skills: ['BLOOD'],
            },
          ],
        },
      })
    const locked = []
    // `slot` was read before the first lock, so its length doesn't shrink meanwhile. With three
    // places the loop locks three times, and the next attempt gets 404.
    while (locked.length < slot.available_tervos.length) locked.push((await lock()).json.result[0])
    expect((await lock()).status).toBe(404)
    expect((await slots())[key].available_tervos).toEqual([])

    const [{ slot_id, token }] = locked
    // This entry has neither id nor token. It stands first in the list to show that it doesn't
    // keep the real hold behind it from being released.
    const neverLocked = { is_available: true }
    const json = [neverLocked, { slot_id, token, is_available: true }]
    await ask(`${SCHEDULER}/task/lock/slot/multiple`, { method: 'PATCH', json })
    expect((await lock()).status).toBe(200)
  })
})

describe('a restart', () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'company-'))
  // The folder `deep` doesn't exist yet, so the company has to create it before it can save its
  // state.
  const stateFile = path.join(folder, 'deep', 'state.json')
  afterAll(() => rmSync(folder, { recursive: true }))

  test('keeps tokens and customers', async () => {
    const first = await startCompany({ stateFile })
    const { access } = first.signIn(KNOWN_NUMBERS.new)
    const json = { first_name: 'Ira Sen' }
    await ask(`${first.settings.API_HOST}/customer/`, { json, headers: bearer(access) })
    // The first company is closed before the second starts, so the state is in the file by then
    // and the two never share it.
    await first.close()

    const second = await startCompany({ stateFile })
    // The token is the one from the first company, with no new sign-in, so it must have been saved
    // together with the customer.
    const { json: customer } = await ask(`${second.settings.API_HOST}/customer/`, { headers: bearer(access) })
    await second.close()
    expect(customer.result).toMatchObject({ first_name: 'Ira Sen', has_onboarded: true })
  })

  test('says which file it can’t read', async () => {
    // JSON that breaks off can't be parsed. Writing it needs the folder that the test before has
    // created, so these two tests depend on their order. The path must appear in the message of
    // the error.
    writeFileSync(stateFile, '{"version":')
    await expect(startCompany({ stateFile })).rejects.toThrow(stateFile)
  })
})
