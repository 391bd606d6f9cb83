/*
 * Runs the shared booking and changing journeys while something keeps going wrong: restarts, a
 * lost connection, refused requests or broken answers. Each test passes a trouble with hooks, and
 * the journey decides when to call them and what must hold at the end.
 */
import type { Company } from '../../services/company'
import type { Harm } from '../../services/server/faults'
import { test } from '../slots/slotSteps'
import { book, change } from './roads'

/**
 * Three rhythms together harm about a third of all requests. With a single rhythm, every new try might fail at the same
 * request.
 */
const harmAThird = ({ faults }: Company, harm: Harm) =>
  [5, 7, 11].forEach(every => faults.add({ every, harm }))

test.slow()

test('a customer who closes the app right after each press books tests for two, and pays', ({
  app,
  company,
  context,
}) => book({ app, company, context }, { meanwhile: () => app.restart() }))

test('a visit is moved while the connection goes at each step', ({ app, company, context }) =>
  change({ app, company, context }, 'moved', {
    async atStep() {
      await context.setOffline(true)
      // The timer isn't awaited, so the step goes on while offline for three seconds. The catch
      // swallows the rejection if the context has closed by then.
      setTimeout(() => context.setOffline(false).catch(() => undefined), 3_000)
    },
  }))

test('a visit is moved while a third of the requests is refused', ({ app, company, context }) =>
  change({ app, company, context }, 'moved', {
    begin: () => harmAThird(company, { kind: 'refused', status: 500 }),
  }))

test('a visit is cancelled while a third of the answers breaks off', ({ app, company, context }) =>
  change({ app, company, context }, 'cancelled', {
    begin: () => harmAThird(company, { kind: 'broken' }),
  }))
