export const CardColors = { link: '#1f5fbf' } as const
