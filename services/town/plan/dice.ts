/**
 * Turns a seed into a repeatable run of numbers; each throw moves the one counter on, so the order
 * of calls decides the results.
 */
export type Dice = ReturnType<typeof diceOf>

/** Random numbers that are the same for the same seed. */
export function diceOf(seed: number) {
  let count = seed
  function nextSeed(): number {
    count = (count + 0x9e3779b9) | 0
    const once = Math.imul(count ^ (count >>> 16), 0x21f0aaad)
    const twice = Math.imul(once ^ (once >>> 15), 0x735a2d97)
    // Made unsigned, since a negative number would give pick a negative index.
    return (twice ^ (twice >>> 15)) >>> 0
  }
  const share = () => nextSeed() / 2 ** 32
  return {
    nextSeed,
    between: (low: number, high: number) => low + (high - low) * share(),
    oneIn: (times: number) => share() * times < 1,
    pick: <Entry>(entries: readonly Entry[]) => entries[nextSeed() % entries.length]!,
  }
}
