export type SignColor = 'dark' | 'light'

/** The system's own signs at the edges of the screen. They have no ground of their own: the app shows through. */
export type SystemBars = {
  /** The clock and what stands beside it. */
  setClock(color: SignColor): void
  /** Android's three buttons. The line at an iPhone's lower edge follows the screen by itself. */
  setButtons(color: SignColor): void
}
