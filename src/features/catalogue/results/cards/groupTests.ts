export const MOST_NAMED_TESTS = 3

/** The names of a group that its card has room for. The first that holds the search term comes to the front. */
export function renderGroupTests(names: string[], searchTerm: string): string[] {
  const match = names.findIndex(name => name.toLowerCase().includes(searchTerm.toLowerCase()))
  const ordered = match > 0 ? [names[match], ...names.filter((_, index) => index !== match)] : names
  return ordered.slice(0, MOST_NAMED_TESTS).map((name, index) => `${index === 0 ? ' ' : ', '}${name} `)
}

/** What follows the names: how many more there are, or nothing. */
export function otherTests(names: string[]): string {
  const count = names.length - MOST_NAMED_TESTS
  return count > 0 ? `and ${count} other test${count === 1 ? '' : 's'}   ` : ''
}
