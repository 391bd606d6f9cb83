/*
 * Builds testimonial cards: `quote` writes the lines of text, then lays a mint hill over the lower
 * part, the person on the hill, and the name and the stars last so that nothing covers them.
 */
import { type Character, person } from '../people'
import { type Picture, write } from '../poster'
import { at, INK, MINT, ORANGE, path } from '../shapes'

/**
 * Ten absolute corners around the origin, about 17 wide. `quote` sets the stars 22 apart, at 35,
 * 57, 79, 101 and 123, which leaves a gap of about 5 between them.
 */
const STAR = 'M0-9 2.6-3.4 8.6-2.8 4.1 1.4 5.3 7.3 0 4.3-5.3 7.3-4.1 1.4-8.6-2.8-2.6-3.4Z'

/** A customer's words, with a face and five stars. */
const quote = (who: Character, name: string, words: string[]): Picture => ({
  size: [334, 295],
  ground: 'warm',
  corner: 18,
  scene: [
    ...words.map((said, row) => write(said, 26, 92 + row * 32, 18.5, 'plain', INK)),
    write('“', 22, 78, 72, 'bold', ORANGE),
    path('M0 214c90-22 220-30 334-16v97H0Z', MINT),
    at(272, 384, 1.05, person(who)),
    write(name, 26, 246, 17, 'bold', INK),
    ...[0, 1, 2, 3, 4].map(star => at(35 + star * 22, 267, 1, path(STAR, ORANGE))),
  ],
})

/**
 * Each string is one written row, and `quote` doesn't wrap, so the breaks are made by hand. Three
 * rows land at 92, 124 and 156; a fifth would fall at 220, on the hill that begins at 214 on the
 * left.
 */
export const TESTIMONIALS: Record<string, Picture> = {
  '/testimonials/1.svg': quote('youngWoman', 'Anjali, Bengaluru', [
    'Booked at ten at night,',
    'done before breakfast.',
    'My mother did not feel a thing.',
  ]),
  '/testimonials/2.svg': quote('father', 'Rahul, Mumbai', [
    'The report told me what',
    'the numbers mean. First time',
    'I understood my cholesterol.',
  ]),
  '/testimonials/3.svg': quote('grandmother', 'Mrs Iyer, Hyderabad', [
    'The young man was on time,',
    'polite, and explained every',
    'step. I will call him again.',
  ]),
  '/testimonials/4.svg': quote('mother', 'Simran, Noida', [
    'Four people, one visit,',
    'one bill. That is how it',
    'should always be.',
  ]),
}
