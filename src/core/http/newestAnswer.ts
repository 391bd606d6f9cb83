/**
 * Answers can overtake each other. Whoever is answered after somebody that asked later gets the later answer, so that
 * nothing old is put in the place of something newer.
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
