/** Forms don't grow wider than this on large screens. */
export const column = { width: '100%', maxWidth: 480, alignSelf: 'center' } as const
