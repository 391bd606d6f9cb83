export const ProfileColors = {
  /** Behind the figure of a customer without a photo. */
  noPhoto: '#4d586b',
} as const
