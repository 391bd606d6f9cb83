type Goal = ({ atMost: number } | { atLeast: number }) & {
  /** The app misses this goal even when its cards, rows and carousels cost nothing, so nobody need look for a cure. */
  isOutOfReach?: boolean
}

/** This share of all values is at most as large as the result. */
export const percentile = (values: number[], share: number) =>
  values.toSorted((one, other) => one - other)[Math.ceil(values.length * share) - 1] ?? NaN

const rounded = (value: number) => Number(value.toFixed(Math.abs(value) < 20 ? 2 : 0))

/** The figures that a bench has found. If one is noted several times, its median counts. */
export class Figures {
  private readonly noted = new Map<string, { values: number[]; goal?: Goal }>()

  note = (name: string, value: number, goal?: Goal) => {
    this.noted.set(name, { values: [...(this.noted.get(name)?.values ?? []), rounded(value)], goal })
  }

  toString() {
    const lines = [...this.noted].map(([name, { values, goal }]) => {
      const median = percentile(values, 0.5)
      const [least, most] = [Math.min(...values), Math.max(...values)]
      const spread = least === most ? '' : `(${least} to ${most})`
      const figure = `${name.padEnd(52)}${String(median).padStart(7)} ${spread.padEnd(18)}`
      return `      ${figure}${goal ? judge(median, goal) : ''}`.trimEnd()
    })
    return lines.join('\n')
  }
}

function judge(value: number, goal: Goal) {
  const [words, isMet] =
    'atMost' in goal
      ? [`at most ${goal.atMost}`, value <= goal.atMost]
      : [`at least ${goal.atLeast}`, value >= goal.atLeast]
  const missed = goal.isOutOfReach
    ? 'out of reach: missed also with cards, rows and carousels that cost nothing'
    : 'MISSED'
  return `goal: ${words}, ${isMet ? 'met' : missed}`
}
