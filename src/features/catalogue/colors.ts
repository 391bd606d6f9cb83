/**
 * Fixed colours for the catalogue, which `as const` makes read-only for TypeScript.
 */
export const CatalogueColors = {
  restingTab: '#7b7b7b',
  badge: '#f2f2f2',
  divider: '#EAEAEA',
  popularTop: '#FF733E',
  popularBottom: '#FF970A',
  membersSheet: '#f6f7f2',
} as const
