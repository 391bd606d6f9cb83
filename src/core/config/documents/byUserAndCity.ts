/** "newUser" has no app orders yet. */
export type ConfigUserType = 'newUser' | 'oldUser'

/** An entry for each city code, and "default" for every city without one of its own. */
export type ByCity<Entry> = Record<string, Entry>

export type ByUserAndCity<Entry> = Record<ConfigUserType, ByCity<Entry>>
