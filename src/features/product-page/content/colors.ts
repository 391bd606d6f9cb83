export const ContentColors = { link: '#1561c9', linkOnDark: '#b9dcff' } as const
