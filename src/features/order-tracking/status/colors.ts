export const StatusColors = {
  /** The line from the current step onwards. */
  lineAhead: '#ead5b5',
  /** The brand's orange, dark enough to be read on white. */
  highlight: '#a96200',
} as const
