/*
 * Builds the report page of the app: a shell with its own style, and the content with one
 * patient's results. The content counts the usual values, then draws a section for each test, with
 * a scale and a verdict for its values. Its buttons carry messages for the app, which open a
 * test's product page or the full report as a PDF. Before results arrive, or while payment is
 * open, a short notice takes the place of it all.
 */
import { TESTS } from '../catalogue/products'
import { sayDayAndTime } from '../data/indianTime'
import { resultsOf, sampledAt, type TestResults } from '../laboratory/report'
import type { Result } from '../laboratory/sample'
import { reportAddress } from '../orders/links'
import type { Order, PatientOrder } from '../orders/order'
import type { CompanyState } from '../state'
import { escapeHtml } from './html'
import { inAppShell, notice, tells } from './inAppShell'

/**
 * The class 'off' on a value recolours both its number and the marker on its scale. Markers are
 * 16px wide and pulled back by 8px, so that their middle stands at the given percentage.
 */
const STYLE = `
  nav, .who { background: #ffac3b }
  nav { box-shadow: none }
  .who { margin: -16px -16px 4px; padding: 4px 20px 24px; border-radius: 0 0 24px 24px; box-shadow: none }
  .who p { color: #244c44 }
  .who b { display: block; margin-top: 14px; font-weight: 800; font-size: 17px; color: #244c44 }
  .test h2 { margin: -8px 0 0 }
  .test h2 button { min-height: 44px; font-weight: 800; text-decoration: underline #b9c8c3; text-underline-offset: 4px }
  .value { padding: 12px 0 14px }
  .value + .value { border-top: 1px solid #edf1ef }
  .value div { display: flex; align-items: baseline; justify-content: space-between; gap: 12px }
  .value strong { font-weight: 800; font-size: 19px; color: #00724e; white-space: nowrap }
  .value.off strong { color: #b0470b }
  .scale { position: relative; display: block; height: 8px; margin: 10px 0 6px; border-radius: 4px; background: #f6dfcd }
  .scale i { position: absolute; top: 0; bottom: 0; border-radius: 4px; background: #8fdcc1 }
  .scale u { position: absolute; top: -4px; width: 16px; height: 16px; margin-left: -8px; border-radius: 50%;
    border: 3px solid #fff; background: #00724e; box-shadow: 0 1px 4px #0004 }
  .off .scale u { background: #b0470b }
`

export const reportPage = () => inAppShell({ title: 'Report', exit: 'EXIT', style: STYLE })

/** Shows where an amount lies beside the usual range. */
function scale({ amount, range }: Result): string {
  // A finding without an amount or a range has no place on a scale, so nothing is drawn.
  if (amount === undefined || !range) return ''
  const { low, high } = range
  // The scale reaches half the range's width beyond each limit: 12 to 16 is drawn from 10 to 18.
  // With a lower limit alone, twice that limit stands in for the upper end: 40 gives 20 to 80.
  // With an upper limit alone it starts at 0: 200 gives 0 to 300.
  const from = low === undefined ? 0 : low - ((high ?? low * 2) - low) / 2
  const to = high === undefined ? (low ?? 0) * 2 : high + (high - (low ?? 0)) / 2
  // On the scale from 10 to 18, the limits 12 and 16 lie at 25% and 75%, and an amount of 11 at
  // 13%. Amounts far outside are held at 3% or 97%, so that the marker stays visible.
  const place = (value: number) => Math.round(Math.min(97, Math.max(3, ((value - from) / (to - from)) * 100)))
  // An open side of the range runs to the end of the bar.
  const [start, end] = [low === undefined ? 0 : place(low), high === undefined ? 100 : place(high)]
  return `<span class="scale" aria-hidden="true"><i style="left:${start}%;width:${end - start}%"></i><u style="left:${place(amount)}%"></u></span>`
}

/**
 * Each text is followed by a colon and the usual range, which is why two of them end in 'Usual':
 * 'Low. Usual: 12 to 16'.
 */
const VERDICTS: Record<Result['abnormality'], string> = {
  normal: 'Usual',
  lower_abnormal: 'Low. Usual',
  upper_abnormal: 'High. Usual',
  abnormal: 'Not as usual',
}

const value = (result: Result) => `<li class="value${result.abnormality === 'normal' ? '' : ' off'}">
  <div><h3>${result.parameter.name}</h3><strong>${result.written} <small>${result.unit}</small></strong></div>
  ${scale(result)}${result.usual ? `<small>${VERDICTS[result.abnormality]}: ${result.usual}</small>` : ''}</li>`

function test({ test: name, masterId, results }: TestResults): string {
  // Results know a test by its masterId, while the app opens a product by its id.
  const productId = TESTS.find(known => known.masterId === masterId)?.id
  return `<section class="test">
    <h2><button ${tells({ type: 'OPEN_PDP', payload: { type: 'test', productId } })}>${name}</button></h2>
    <ul>${results.map(value).join('')}</ul>
  </section>`
}

/** One patient's results, as an interactive page. */
export function reportContent(company: CompanyState, order: Order, patient: PatientOrder): string {
  const sampled = sampledAt(order)
  const tests = resultsOf(order, patient)
  // This check comes before the one for payment, so an unpaid order without results says that
  // there are none yet.
  if (tests.length === 0) return notice('No results yet', 'They appear here as soon as they are ready.')
  if (order.status.endsWith('_payment_not_completed'))
    return notice('Your results are ready', 'Once the order is paid you can read them here.')
  const values = tests.flatMap(({ results }) => results)
  // With 12 values of which 10 are normal, the head says '10 of 12 values are as usual'.
  const usual = values.filter(({ abnormality }) => abnormality === 'normal').length
  const url = reportAddress(company, order, patient)
  const payload = { fileName: `Report of ${patient.name}`, url }
  return `<section class="who"><h1>${escapeHtml(patient.name)}</h1>
      <p>${sampled ? `Samples of ${sayDayAndTime(sampled)}` : `Order ${order.id}`}</p>
      ${values.length > 0 ? `<b>${usual} of ${values.length} values are as usual</b>` : ''}
    </section>
    ${tests.map(test).join('')}
    <section><p class="soft">These results are invented: nobody was tested. A real report never replaces a doctor’s advice.</p>
      <button class="button" ${tells({ type: 'OPEN_PDF', fileType: 'reports', payload })}>View the full report</button></section>`
}
