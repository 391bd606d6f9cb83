import { randomBytes } from 'node:crypto'

type VerificationMail = { mobileNumber: string; email: string; key: string; at: number }

/** The messages whose link shows that an e-mail address is the customer's. Newest first. */
export class VerificationMails {
  readonly sent: VerificationMail[] = []

  constructor(
    private readonly now: () => number,
    private readonly onSent: (mail: VerificationMail) => void,
  ) {}

  send(mobileNumber: string, email: string) {
    const mail = { mobileNumber, email, key: randomBytes(12).toString('hex'), at: this.now() }
    this.sent.unshift(mail)
    this.onSent(mail)
  }

  find = (key: string) => this.sent.find(mail => mail.key === key)
}
