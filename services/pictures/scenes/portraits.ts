/*
 * Builds one square portrait for each sitter, setting the person's origin at 234, far below the
 * 100 high canvas, so that only the top of the figure shows.
 */
import { type Character, person } from '../people'
import type { Picture } from '../poster'
import { at } from '../shapes'

/**
 * The order decides the grounds: even positions get mint and odd ones sun, so inserting a name
 * flips those after it.
 */
export const SITTERS = ['doctor', 'scientist', 'father', 'grandmother'] as const satisfies Character[]

/** Head and shoulders, for the address book. */
export const PORTRAITS: Record<string, Picture> = Object.fromEntries(
  SITTERS.map((who, position) => [
    `/portraits/${who}.svg`,
    {
      size: [100, 100],
      ground: position % 2 ? 'sun' : 'mint',
      corner: 0,
      scene: [at(50, 234, 1.2, person(who))],
    },
  ]),
)
