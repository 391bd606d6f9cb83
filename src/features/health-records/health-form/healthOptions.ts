const upTo = (from: number, to: number, word: string) =>
  Array.from({ length: to - from + 1 }, (_, index) => `${from + index} ${word}`)

export const heightsList = { values1: upTo(0, 10, 'feet'), values2: upTo(0, 11, 'inches') }
export const weightsList = upTo(1, 200, 'Kgs')

// The services use these labels in small letters, even the wrongly spelt "occassional".
export const activityHabitList = [
  { label: 'Rarely', value: 'rarely' },
  { label: 'Occassional', value: 'occassional' },
  { label: 'Daily', value: 'daily' },
]
export const smokingHabitList = [
  { label: 'Never', value: 'never' },
  { label: 'Yes', value: 'yes' },
  { label: 'Past smoker', value: 'past smoker' },
]
