/**
 * For an effect that asks for something. It gives the effect's end, after which neither the answer nor the failure is
 * heard, so that only the newest question counts.
 */
export function whileWanted<Answer>(
  asked: Promise<Answer>,
  onAnswer: (answer: Answer) => void,
  onFailure: (failure: unknown) => void = () => {},
): () => void {
  let isWanted = true
  void asked.then(
    answer => {
      if (isWanted) onAnswer(answer)
    },
    (failure: unknown) => {
      if (isWanted) onFailure(failure)
    },
  )
  return () => {
    isWanted = false
  }
}
