export const SlotColors = {
  /** Around days and times that aren't chosen. */
  outline: '#f1f1f1',
  timelineAhead: '#cccccc',
  tagGround: '#f3effc',
  tagInk: '#45307a',
} as const
