/**
 * For an effect that asks for something. Return the result as the effect's cleanup. After the cleanup neither the
 * answer nor the failure is reported, so only the newest question counts.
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
