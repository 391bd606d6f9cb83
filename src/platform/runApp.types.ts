/** Phones run a registered component by themselves; a page has to be told. */
export type RunApp = (name: string) => void
