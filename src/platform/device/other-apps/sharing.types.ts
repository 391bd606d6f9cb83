export type Sharing = {
  /**
   * Offers a text and an address to the customer's other apps. If the device can't do that, both are copied for the
   * customer. May reject.
   */
  share(message: string, url?: string): Promise<'offered' | 'copied'>
}

export const inOneText = (message: string, url?: string) => [message, url].filter(Boolean).join('\n')
