/** The colour of the clock and the signs beside it. The bar has no ground of its own: the screen shows through. */
export type StatusBarStyle = 'dark' | 'light'

export type StatusBar = { setStyle(style: StatusBarStyle): void }
