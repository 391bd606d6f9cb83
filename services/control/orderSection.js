const REPORT_TIMES = [
  ['Report times', true],
  ['No report times', false],
  ['No answer about them', null],
]

const spoken = status => status.replaceAll('_', ' ')
const dayAndTime = at =>
  new Date(at).toLocaleString('en-IN', { timeZone: 'Asia/Kolkata', dateStyle: 'medium', timeStyle: 'short' })

function aboutOrder({ totalRupees, isPaid, status, visits, expiresAt, cancelledBecause, feedback }) {
  const isRefunded = status === 'cancelled' && isPaid && totalRupees > 0
  return [
    `₹${totalRupees} ${isRefunded ? 'refunded' : isPaid ? 'paid' : 'unpaid'}`,
    ...visits.map(dayAndTime),
    expiresAt && `runs out at ${new Date(expiresAt).toLocaleTimeString()}`,
    cancelledBecause && `“${cancelledBecause}”`,
    feedback && `${'★'.repeat(feedback.stars)} ${feedback.words}`,
  ]
    .filter(Boolean)
    .join(' · ')
}

/** The page's part about orders, drawn with the page's own tools. Returns the function that shows its news. */
export function openOrders({ find, make, fill, send }) {
  let whose
  let latest

  function showOrder(order) {
    const { id, status, next, isPaid, isMoving, expiresAt, visitPage } = order
    const change = fields => send(`orders/${id}`, fields)
    const button = (text, onclick) => make('button', { className: 'quiet', text, onclick })
    const statuses = make('select')
    statuses.ariaLabel = `Status of ${id}`
    statuses.append(
      ...latest.orderStatuses.map(each => new Option(spoken(each), each, false, each === status)),
    )
    statuses.onchange = () => change({ status: statuses.value })

    const heading = make(
      'div',
      { className: 'row' },
      make('code', { text: id }),
      make('span', { className: 'grow soft', text: aboutOrder(order) }),
      Object.assign(make('a', { text: 'Visit' }), { href: visitPage, target: '_blank' }),
    )
    const nav = make(
      'nav',
      {},
      statuses,
      button(isPaid ? 'Mark unpaid' : 'Mark paid', () => change({ isPaid: !isPaid })),
    )
    // An order that waits for its payment can't be paused.
    if (next && !expiresAt)
      nav.append(button(isMoving ? 'Pause' : 'Let it go on', () => change({ isMoving: !isMoving })))
    if (next) nav.append(button(`Next: ${spoken(next)}`, () => send(`orders/${id}/step`)))
    return make('article', {}, heading, nav)
  }

  function showOrders(now) {
    latest = now
    const { orders, reportTimes } = now
    const customers = [...new Map(orders.map(({ number, name }) => [number, name]))]
    whose ??= customers[0]?.[0]
    fill(
      'whose',
      customers,
      ([number, name]) => new Option(`${name} ${number}`, number, false, number === whose),
    )
    fill(
      'orders',
      orders.filter(({ number }) => number === whose),
      showOrder,
    )
    const choices = REPORT_TIMES.map(([text, isShown]) => ({
      text,
      isShown,
      isChosen: isShown === reportTimes,
    }))
    fill('reportTimes', choices, ({ text, isShown, isChosen }) =>
      Object.assign(make('button', { text, onclick: () => send('report-times', { isShown }) }), {
        ariaPressed: isChosen,
      }),
    )
  }

  find('whose').onchange = ({ target }) => {
    whose = target.value
    showOrders(latest)
  }
  find('banners').onclick = () => send('order-banners', { number: whose })
  return showOrders
}
