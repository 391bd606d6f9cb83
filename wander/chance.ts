/** Random choices: the same seed gives the same ones. */
export class Chance {
  constructor(private seed: number) {}

  /** A number from 0 up to, but not including, 1. */
  next(): number {
    this.seed = (this.seed + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }

  between = (least: number, most: number) => least + Math.floor(this.next() * (most - least + 1))

  /** An entry of the list, which must not be empty. An entry with a greater weight is chosen more often. */
  pick<Item>(items: readonly Item[], weightOf: (item: Item) => number = () => 1): Item {
    const weights = items.map(weightOf)
    let left = this.next() * weights.reduce((sum, weight) => sum + weight, 0)
    const index = weights.findIndex(weight => (left -= weight) < 0)
    return items.at(index)!
  }
}
