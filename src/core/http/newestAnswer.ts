/** The number of successful changes to the customer's record, family and addresses. */
let changes = 0

export const noteChange = () => void (changes += 1)

/**
 * For a request that several screens make. If the answer to an older request comes last, its caller gets the newer
 * answer, so that old data never replaces new. If something was changed after the request was sent, its answer may lack
 * the change, so the request is repeated.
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

/**
 * For a change whose answer is the whole record or list. If something else was changed meanwhile, it asks for the
 * record again.
 */
export async function answerOfChange<Answer>(
  change: () => Promise<Answer>,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const before = changes
  const answer = await change()
  const otherChanges = changes - before - 1
  return otherChanges > 0 ? ask().catch(() => answer) : answer
}
