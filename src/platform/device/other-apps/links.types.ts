/** Hands an address to the system: browser, dialler, chat app, store. Both operations may reject. */
export type Links = {
  canOpen(url: string): Promise<boolean>
  open(url: string): Promise<void>
}
