import { type Motif, place } from '../motifs'
import { ARMS, type Character, person } from '../people'
import type { Picture } from '../poster'
import { at, MINT, PEACH } from '../shapes'
import { PLANT, SAMPLE_CASE, wall } from '../things'

const PRESENTERS: Character[] = ['nurse', 'youngMan', 'mother', 'collector', 'youngWoman']

const portrait = (who: Character) =>
  at(104, 126, 0.55, PLANT) + at(54, 190, 0.94, person(who, { left: ARMS.hip, right: ARMS.wave }))

/** If the subject is a kind of person, the people of the other scenes show it. */
const PEOPLE: Partial<Record<Motif, string>> = {
  woman: portrait('mother'),
  man: portrait('father'),
  elder: portrait('grandmother'),
  family:
    at(92, 160, 0.76, person('father', { left: ARMS.around })) +
    at(36, 160, 0.72, person('mother')) +
    at(64, 162, 0.86, person('girl')),
}

const header = (isWarm: boolean, scene: string): Picture => ({
  size: [126, 130],
  scene: [at(63, 138, 0.62, wall(isWarm ? PEACH : MINT)), scene],
})

/** In the header of a tag's list, on its lower edge: somebody holds up what the tag is about. */
export function tagHeader(id: number, motif: Motif): Picture {
  const presenter = person(PRESENTERS[id % PRESENTERS.length] ?? 'nurse', { left: [16, 30, 50, 24] })
  return header(id % 2 === 0, PEOPLE[motif] ?? at(96, 182, 0.82, presenter) + place(motif, 4, 32, 68))
}

export const LIST_HEADER = header(
  false,
  at(76, 182, 0.86, person('collector', { left: ARMS.wave })) + at(30, 130, 0.9, SAMPLE_CASE),
)
