export type Sharing = {
  /** Offers a text to the customer's other apps. Where there is no way to, it is copied for her. May reject. */
  share(message: string): Promise<'offered' | 'copied'>
}
