export type Sharing = {
  /**
   * Offers a text and an address to the customer's other apps. Where there is no way to, both are copied for them. May
   * reject.
   */
  share(message: string, url?: string): Promise<'offered' | 'copied'>
}

export const inOneText = (message: string, url?: string) => [message, url].filter(Boolean).join('\n')
