/** Successful changes of the customer's record, family and addresses. */
let changes = 0

export const noteChange = () => void (changes += 1)

/**
 * For a request that several screens make. When an older one is answered last, its caller gets the newer one's answer,
 * so that nothing old replaces it. An answer that was on its way during a change could undo it: it is asked for again.
 */
export function newestAnswer<Answer>(ask: () => Promise<Answer>): () => Promise<Answer> {
  let asked = 0
  let underWay = 0
  let newest: { turn: number; before: number; answer: Answer } | undefined

  async function askNow(): Promise<Answer> {
    const turn = ++asked
    const before = changes
    const answer = await ask()
    if (!newest || newest.turn < turn) newest = { turn, before, answer }
    return newest.before === changes ? newest.answer : askNow()
  }

  return async () => {
    underWay += 1
    try {
      return await askNow()
    } finally {
      underWay -= 1
      if (underWay === 0) newest = undefined
    }
  }
}

/** For a change whose answer is the whole record or list. If something else was changed meanwhile, it is asked for. */
export async function answerOfChange<Answer>(
  change: () => Promise<Answer>,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const before = changes
  const answer = await change()
  const otherChanges = changes - before - 1
  return otherChanges > 0 ? ask().catch(() => answer) : answer
}
