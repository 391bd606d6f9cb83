/**
 * For a request that several screens make. When an older one is answered last, its caller gets the newer one's answer,
 * so that nothing old replaces it.
 */
export function newestAnswer<Answer>(ask: () => Promise<Answer>): () => Promise<Answer> {
  let asked = 0
  let underWay = 0
  let newest: { turn: number; answer: Answer } | undefined
  return async () => {
    const turn = ++asked
    underWay += 1
    try {
      const answer = await ask()
      if (!newest || newest.turn < turn) newest = { turn, answer }
      return newest.answer
    } finally {
      underWay -= 1
      if (underWay === 0) newest = undefined
    }
  }
}
