export const ProfileColors = {
  /** Under the figure of a customer without a photo: a grey with some of their blue in it. */
  noPhoto: '#4d586b',
} as const
