/*
 * Renders the pages about a visit: one tells the customer where the visit stands, the other asks
 * how it went. visitPage goes through the order's stages and returns at the first that fits, and
 * while the collector is on the way it adds a map and a card with a call button. The position on
 * that map is calculated from the clock and the visit's time, not measured. feedbackPage shows its
 * form until the order holds feedback, and thanks the customer from then on.
 */
import { HUBS, type Position } from '../data/cities'
import { sayDayAndTime, sayTime } from '../data/indianTime'
import { pathOf } from '../hosts'
import { feedbackAddress } from '../orders/links'
import type { Order } from '../orders/order'
import { collectorOf } from '../orders/staff'
import type { CompanyState } from '../state'
import { sign } from './inAppShell'
import { pageShell } from './shell'
import { visitMap } from './visitMap'

/**
 * The stars light up without a script. A label is coloured if it holds the checked input or if a
 * later label does, so choosing the fourth also colours the first three. This relies on the stars
 * standing in ascending order as siblings.
 */
const STYLE = `<style>
  .map { display: block; width: 100%; height: 340px; margin: 20px 0; border-radius: 18px; background: #e5f7f1 }
  .person { display: flex; align-items: center; gap: 14px; padding: 14px 18px; border: 1px solid #dfe8e5; border-radius: 18px }
  .person i { flex: none; display: grid; place-items: center; width: 48px; height: 48px; border-radius: 50%;
    background: #ffeace; color: #244c44; font: 800 18px Manrope, sans-serif }
  .person span { flex: 1; font-size: 14px; line-height: 1.35 }
  .person b { display: block; font-size: 16px; color: #244c44 }
  .person .button { margin: 0; padding: 10px 18px }
  fieldset { display: flex; gap: 4px; margin: 0 0 16px; padding: 0; border: 0 }
  legend { margin-bottom: 4px; padding: 0; font-weight: 800; color: #244c44 }
  .star { position: relative; font-size: 44px; line-height: 1; color: #dfe8e5; cursor: pointer }
  .star input { position: absolute; inset: 0; margin: 0; opacity: 0; cursor: pointer }
  .star:has(:checked), .star:has(~ .star :checked) { color: #ff970a }
  .star:has(:focus-visible) { outline: 2px solid #008a5e; border-radius: 8px }
  textarea { display: block; width: 100%; margin: 4px 0 0; padding: 12px 14px; border: 1px solid #b9c8c3;
    border-radius: 14px; font: inherit; color: inherit }
  .back { position: absolute; top: 16px; left: 6px; width: 44px; height: 44px; padding: 10px; border: 0; background: none; color: #244c44 }
  header:has(+ main .back:not([hidden])) { padding-left: 52px }
  button.button { border: 0; font-size: 16px; font-family: inherit; cursor: pointer }
</style>`

/** Shown only in the app. An iPhone has no button of its own that leads back to the order. */
const BACK = `<button class="back" aria-label="Back" onclick="ReactNativeWebView.postMessage('EXIT')" hidden>
  ${sign('Back')}</button>
  <script>document.querySelector('.back').hidden = !window.ReactNativeWebView</script>`

/**
 * split returns at least one part, even for an empty name, so the fallback only satisfies the type
 * checker.
 */
const firstName = (name: string) => name.split(' ')[0] ?? name

function personCard({ name, number }: ReturnType<typeof collectorOf>) {
  // Keeps the first character of each word and drops the rest together with the space after it:
  // "Asha Rao" becomes "AR".
  const initials = name.replace(/(\S)\S*\s*/g, '$1')
  return `<div class="person"><i>${initials}</i><span><b>${name}</b>collects your sample</span>
    <a class="button" href="tel:${number}">Call</a></div>`
}

const MINUTE_MS = 60 * 1000
/**
 * The span before the visit in which the marker moves from the hub towards the door.
 */
const WAY_MINUTES = 30

/** The collector's position between the hub and the door. Nobody arrives before it is time. */
function positionOnTheWay(order: Order, home: Position, now: number): Position {
  // If no hub matches, home takes its place. Both ends are then equal, and the marker stands at
  // the door.
  const hub = HUBS.find(({ id }) => id === order.hubId) ?? home
  const minutesLeft = ((order.visits[0] ?? now) - now) / MINUTE_MS
  // The share of the way still to go, where 1 is the hub. With 15 minutes left it is 0.5, and with
  // 60 it is held at 1. The floor of 0.15 keeps the marker short of the door, even when the
  // visit's time has passed.
  const left = Math.min(1, Math.max(0.15, minutesLeft / WAY_MINUTES))
  return {
    latitude: home.latitude + (hub.latitude - home.latitude) * left,
    longitude: home.longitude + (hub.longitude - home.longitude) * left,
  }
}

/** The page where customers see who comes, and how far away they are. */
export function visitPage(state: CompanyState, order: Order): string {
  // The checks below depend on their order, since times in reached stay set when an order moves
  // on. Cancellation comes first because it overrides any stage reached before.
  const { reached, status, visits, address } = order
  const [visit] = visits
  const collector = collectorOf(order)
  const name = firstName(collector.name)
  // Every stage of the visit goes through here, so each gets the same style and back button. The
  // title serves as both the page's title and its heading.
  const shell = (title: string, lead: string, rest = '') =>
    pageShell(title, `${STYLE}${BACK}<h1>${title}</h1><p class="lead">${lead}</p>${rest}`)

  if (status === 'cancelled')
    return shell('This visit was cancelled', 'Nobody will come. You can book again in the app.')
  // From here on visit is a number, which the later texts about its time need.
  if (visit === undefined)
    return shell('We plan your visit', 'Our lab team calls you shortly to agree on a time.')
  // Must come before the page that says "on the way": the time of collection_in_process is still
  // there after the sample was taken, and would otherwise keep the collector travelling.
  if (reached.delivering_sample_to_lab !== undefined)
    return shell(
      `${name} has been with you`,
      `Your sample was taken on ${sayDayAndTime(reached.delivering_sample_to_lab)}.`,
      `<a class="button" href="${feedbackAddress(state, order)}">Tell us how it went</a>`,
    )
  if (reached.collection_in_process === undefined)
    return shell('Your visit is planned', `We come on ${sayDayAndTime(visit)}.`)
  const tiles = state.origin + pathOf('MAP_TILES_HOST')
  // Reloading every 15 seconds moves the marker and also picks up a new stage. The other answers
  // carry no such script, so the reloading ends by itself once the sample is on its way to the
  // laboratory. Without an address there is no map, but the card remains.
  return shell(
    `${name} is on the way`,
    `At your door by ${sayTime(visit)}.`,
    `${address ? visitMap(tiles, positionOnTheWay(order, address, state.now()), address) : ''}
    ${personCard(collector)}
    <script>setTimeout(() => location.reload(), 15000)</script>`,
  )
}

/**
 * The inputs share one name, so only one star can be chosen, and required keeps the browser from
 * sending the form without any.
 */
const star = (
  stars: number,
) => `<label class="star"><input type="radio" name="stars" value="${stars}" required
  aria-label="${stars} of 5 stars"><span aria-hidden="true">★</span></label>`

/** The page where customers say once how the visit was. It doesn't show their words to the next person who opens it. */
export function feedbackPage({ feedback, ...order }: Order): string {
  const name = firstName(collectorOf(order).name)
  // Once feedback exists the form is not offered again, so reopening the address leads to the
  // thanks.
  if (feedback)
    return pageShell(
      'Thank you',
      `<h1>Thank you</h1><p class="lead">${name} will hear of it, and so will we.</p>`,
    )
  // The form has no action, so the browser posts it to the address of the page itself.
  return pageShell(
    'Your visit',
    `${STYLE}<h1>How was the visit with ${name}?</h1>
    <form method="post" enctype="multipart/form-data">
      <fieldset><legend>Your stars</legend>${[1, 2, 3, 4, 5].map(star).join('')}</fieldset>
      <label>What went well, and what didn’t? <textarea name="words" rows="4" maxlength="1000"></textarea></label>
      <button class="button">Send</button>
    </form>`,
  )
}
