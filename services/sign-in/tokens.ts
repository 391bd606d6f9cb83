import { randomBytes } from 'node:crypto'
import { type CompanyRequest, Refusal } from '../server/exchange'
import type { Books } from '../storage/books'

export type TokenPair = { access: string; refresh: string }

const LIFETIME_SECONDS = 24 * 60 * 60
const newToken = (kind: string) => `${kind}.${randomBytes(24).toString('base64url')}`

export class Tokens {
  /** Of access tokens given out from now on. */
  lifetimeSeconds = LIFETIME_SECONDS
  private readonly owners = new Map<string, string>()
  /** For each token that a renewal gave out, the refresh token that it replaces. */
  private readonly replaced = new Map<string, string>()

  constructor(
    private readonly books: Books,
    private readonly now: () => number,
  ) {}

  issue(mobileNumber: string): TokenPair {
    this.forgetExpired()
    const access = newToken('access')
    const refresh = newToken('refresh')
    const expiresAt = this.now() + this.lifetimeSeconds * 1000
    this.books.accessTokens[access] = { mobileNumber, expiresAt }
    this.owners.set(access, mobileNumber)
    this.books.refreshTokens[refresh] = mobileNumber
    return { access, refresh }
  }

  /**
   * A refresh token works until the app uses one of the tokens that replace it. A phone that never got those has no
   * other token, and can ask again.
   */
  renew(refresh: string): TokenPair {
    const mobileNumber = this.books.refreshTokens[refresh]
    if (!mobileNumber) throw new Refusal(403, { detail: 'The refresh token is unknown or was replaced.' })
    this.endReplaced(refresh)
    const renewed = this.issue(mobileNumber)
    for (const token of [renewed.access, renewed.refresh]) this.replaced.set(token, refresh)
    return renewed
  }

  private endReplaced(usedToken: string) {
    const old = this.replaced.get(usedToken)
    if (old) delete this.books.refreshTokens[old]
  }

  /** The customer who sent this request. Without a valid token the request is refused. */
  holder({ headers }: CompanyRequest): string {
    const [scheme, token = ''] = (headers.authorization ?? '').split(' ')
    const holder = scheme === 'Bearer' ? this.holderOf(token) : undefined
    if (!holder) throw new Refusal(401, { detail: 'The access token is missing, unknown or has expired.' })
    return holder
  }

  /**
   * The customer who visits the website: the app signs its pages in by cookies. If the access token has run out, a good
   * refresh token is enough.
   */
  visitor({ headers }: CompanyRequest): string | undefined {
    const cookies = new URLSearchParams((headers.cookie ?? '').replaceAll('; ', '&'))
    const { access_token: access = '', refresh_token: refresh = '' } = Object.fromEntries(cookies)
    return this.holderOf(access) ?? this.books.refreshTokens[refresh]
  }

  /** The customer who was given the token of this header. The token may have run out. */
  ownerOf = (authorization = '') => this.owners.get(authorization.replace(/^Bearer /, ''))

  private holderOf(access: string): string | undefined {
    const known = this.books.accessTokens[access]
    if (!known || known.expiresAt <= this.now()) return undefined
    this.endReplaced(access)
    return known.mobileNumber
  }

  /** For requests that need no sign-in. A bad token is refused all the same. */
  holderIfAny(request: CompanyRequest): string | undefined {
    return request.headers.authorization ? this.holder(request) : undefined
  }

  /** All access tokens end now; refresh tokens stay good. */
  expire() {
    this.books.accessTokens = {}
  }

  /** Ends every session of a number. */
  revoke(mobileNumber: string) {
    const { accessTokens, refreshTokens } = this.books
    for (const [token, holder] of Object.entries(accessTokens))
      if (holder.mobileNumber === mobileNumber) delete accessTokens[token]
    for (const [token, holder] of Object.entries(refreshTokens))
      if (holder === mobileNumber) delete refreshTokens[token]
  }

  private forgetExpired() {
    for (const [token, { expiresAt }] of Object.entries(this.books.accessTokens))
      if (expiresAt <= this.now()) delete this.books.accessTokens[token]
  }
}
