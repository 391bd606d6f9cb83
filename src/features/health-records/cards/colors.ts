export const CardColors = {
  link: '#1f5fbf',
  /** For a value in its normal range. It must be readable on light grey. */
  inRange: '#367a6b',
} as const
