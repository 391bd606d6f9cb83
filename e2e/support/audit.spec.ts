/*
 * Sends requests through askAs and compares the faults that auditBooks returns with the expected
 * ones. The presses are made up, so their times alone decide whether a repeated save is excused.
 */
import { askAs } from '../../services/testing/ask'
import { expect, test } from './app'
import { auditBooks, type Press } from './audit'

const HOME = {
  address: '5, Rose Villa',
  autofill_location: 'Indiranagar, Bengaluru',
  latitude: 12.97,
  longitude: 77.64,
  label: 'home',
}

/**
 * 90 ms is under the audit's 600, so the second press is dropped and can't excuse the second save.
 */
const DOUBLE_PRESS = [0, 90]
const TWO_PRESSES = [0, 1_000]

for (const [what, pressedAfterMs, complaints] of [
  ['by a double press', DOUBLE_PRESS, [/^\/customer\/address\/ was sent and took effect twice/]],
  ['by two presses', TWO_PRESSES, []],
] as const)
  test(`the audit ${complaints.length ? 'complains' : 'is silent'} if an address is saved twice ${what}`, async ({
    company,
  }) => {
    const ask = askAs(company, 'returning')
    const startedAt = Date.now()
    const presses: Press[] = pressedAfterMs.map(ms => ({ at: startedAt + ms, what: 'Save' }))
    await ask('/customer/address/', { json: HOME })
    // Without this wait the press at 1,000 ms would come too late: it must fall over 250 ms after
    // the first save, and less than 250 ms after the second.
    await new Promise(resolve => setTimeout(resolve, 1_000))
    await ask('/customer/address/', { json: HOME })
    expect(auditBooks(company, presses)).toEqual(
      complaints.map(complaint => expect.stringMatching(complaint)),
    )
  })

test('the audit complains about requests that nobody serves, and about those for another customer’s family', async ({
  company,
}) => {
  const [theirs] = company.customers.get('9000000006')!.members
  const ask = askAs(company, 'returning')
  await ask('/customer/horoscope/')
  await ask(`/health_profile/timeline/?customer_relation_id=${theirs!.id}`)
  // Without presses there is no start, so the audit checks no orders here.
  expect(auditBooks(company, [])).toEqual([
    'The company has nothing at API_HOST GET /customer/horoscope/.',
    expect.stringMatching(/signed by 9000000002, and names what belongs to 9000000006/),
  ])
})
