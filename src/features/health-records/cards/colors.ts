export const CardColors = {
  link: '#1f5fbf',
  /** Of a value in its range. It must be legible on light grey. */
  inRange: '#367a6b',
} as const
