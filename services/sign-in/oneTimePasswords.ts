import { randomInt } from 'node:crypto'
import { Refusal } from '../server/exchange'

const VALID_MS = 10 * 60 * 1000
const WINDOW_MS = 10 * 60 * 1000
const SENT_PER_WINDOW = 6

type Sent = { code: string; at: number }

/** The SMS that the company would send. Newest last. */
export class OneTimePasswords {
  private readonly sent = new Map<string, Sent[]>()

  constructor(
    private readonly now: () => number,
    private readonly onSent: (mobileNumber: string, code: string) => void = () => undefined,
  ) {}

  send(mobileNumber: string, isRepeated: boolean) {
    const recent = (this.sent.get(mobileNumber) ?? []).filter(({ at }) => at > this.now() - WINDOW_MS)
    const [oldest] = recent
    if (oldest && recent.length >= SENT_PER_WINDOW)
      throw new Refusal(429, { ttl: Math.ceil((oldest.at + WINDOW_MS - this.now()) / 1000) })
    // Messages may arrive in the wrong order. A repeated one brings the same code, so that either works.
    const code = (isRepeated && recent.at(-1)?.code) || String(randomInt(10_000)).padStart(4, '0')
    this.sent.set(mobileNumber, [...recent, { code, at: this.now() }])
    this.onSent(mobileNumber, code)
  }

  /** The code of the newest message to this number. */
  codeFor(mobileNumber: string): string {
    const newest = this.sent.get(mobileNumber)?.at(-1)
    if (!newest) throw new Error(`No one-time password was sent to ${mobileNumber}.`)
    return newest.code
  }

  /** A code works only once. */
  use(mobileNumber: string, code: string) {
    const newest = this.sent.get(mobileNumber)?.at(-1)
    if (!newest || newest.code !== code) throw new Refusal(400, { auth_failure: ['The code is not right.'] })
    if (newest.at + VALID_MS < this.now()) throw new Refusal(400, { auth_failure: ['The code has expired.'] })
    newest.code = ''
  }

  list(): { mobileNumber: string; code: string; at: number }[] {
    const all = [...this.sent].flatMap(([mobileNumber, sent]) =>
      sent.map(each => ({ mobileNumber, ...each })),
    )
    return all.sort((one, other) => other.at - one.at)
  }
}
