import { generateKeyPairSync, randomUUID, sign } from 'node:crypto'

type OfferedUpdate = {
  /** The app version whose script it replaces. */
  appVersion: string
  description: string
  isMandatory: boolean
  isPending: boolean
  failedInstall: boolean
  /** Signed with a key that isn't the company's. */
  isWronglySigned: boolean
}

type UpdatePackage = Omit<OfferedUpdate, 'isWronglySigned'> & { id: string; signature: string }

const newKeys = () => generateKeyPairSync('ec', { namedCurve: 'P-256' })

/** Offers one over-the-air update at a time. */
export class UpdatePackages {
  private readonly keys = newKeys()
  private offered?: UpdatePackage

  /** For the app's settings: base64 of the key in SPKI form. */
  readonly publicKey = this.keys.publicKey.export({ type: 'spki', format: 'der' }).toString('base64')

  offer({ isWronglySigned = false, ...changes }: Partial<OfferedUpdate> = {}) {
    const id = randomUUID()
    const update = {
      id,
      appVersion: '4.2.0',
      description: '',
      isMandatory: false,
      isPending: false,
      failedInstall: false,
      ...changes,
    }
    const { privateKey } = isWronglySigned ? newKeys() : this.keys
    const signature = sign('sha256', Buffer.from(`${id}|${update.appVersion}`), {
      key: privateKey,
      // The form that browsers verify.
      dsaEncoding: 'ieee-p1363',
    })
    this.offered = { ...update, signature: signature.toString('base64') }
  }

  withdraw() {
    this.offered = undefined
  }

  forVersion(appVersion: string): UpdatePackage | null {
    return this.offered?.appVersion === appVersion ? this.offered : null
  }

  installed(id: string) {
    if (this.offered?.id === id) this.withdraw()
  }
}
