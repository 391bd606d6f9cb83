export const WebPageColors = {
  /** Behind the clock, above the interactive report: the ground on which that page begins. */
  reportTop: '#ffac3b',
}
