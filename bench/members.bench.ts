import { ESTIMATION, nameField } from '../e2e/member-details/memberSteps'
import { memberCard, openMemberDetails } from '../e2e/support/memberDetailsSteps'
import { asTable } from '../e2e/support/storedCart'
import { aPerson, PERSON_ITEMS } from '../e2e/support/storedPeople'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

const ROUNDS = 3
const LIST_POINTS = 6_000

bench('member details with 8 open cards of 10 items', async ({ app, page, meter, note }) => {
  const patients = asTable(Array.from({ length: 8 }, (_, index) => aPerson(index)))
  await openMemberDetails(app, { cart: PERSON_ITEMS, kept: { patients } })
  const otherCards = page.getByRole('group', { name: /^Member / })

  for (let round = 0; round < ROUNDS; round++)
    for (const points of [LIST_POINTS, -LIST_POINTS]) {
      const scrolling = await meter.measure(() => scrollBy(page, points))
      note('scrolling: frames a second', scrolling.framesPerSecond, { atLeast: 55 })
      note('scrolling: longest frame (ms)', scrolling.longestFrameMs)
      note('scrolling: components drawn', scrolling.components)
    }

  for (let round = 0; round < ROUNDS; round++) {
    await nameField(memberCard(page)).fill('')
    const typing = await meter.measure(() => page.keyboard.type('Meera Raghavan', { delay: 120 }))
    note('typing a name: other cards redrawn', await typing.redrawn(otherCards), { atMost: 0 })
    note('typing a name: estimations sent', typing.requests(ESTIMATION), { atMost: 0 })
    note('typing a name: longest frame (ms)', typing.longestFrameMs, { atMost: 50 })
    note('typing a name: components drawn', typing.components)
  }
})
