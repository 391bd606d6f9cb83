/*
 * Builds the tags from their table at load, and links each directly to its test and checkup
 * objects. Product and picture names are resolved on the way, and an unknown one throws, so a
 * mistake in the table stops the module from loading.
 */
import { listIn, readTable } from '../data/tables'
import { type Motif, MOTIFS } from '../pictures/motifs'
import { type Checkup, CHECKUPS, findTest, type Test, TESTS } from './products'

export type Tag = {
  id: number
  groups: number[]
  name: string
  picture: Motif
  description: string
  products: (Test | Checkup)[]
}

/** One product by name, or a whole section: "#Blood" its tests, "*Women" its checkups. */
function productsNamed(name: string): (Test | Checkup)[] {
  const section = name.slice(1)
  // A plain name is tried as a checkup first, in its exact spelling. `findTest` comes second, and
  // also takes aliases and any case.
  const found = name.startsWith('#')
    ? TESTS.filter(test => test.section === section)
    : name.startsWith('*')
      ? CHECKUPS.filter(checkup => checkup.section === section)
      : [CHECKUPS.find(checkup => checkup.name === name) ?? findTest(name)].filter(
          product => product !== undefined,
        )
  if (found.length === 0) throw new Error(`The tags name a product "${name}" that does not exist.`)
  return found
}

function motifNamed(name: string): Motif {
  if (name in MOTIFS) return name as Motif
  throw new Error(`The tables name a picture "${name}" that does not exist.`)
}

/**
 * Groups such as "1+4" become [1, 4]. The set compares objects, so a test named both alone and
 * through its section appears once.
 */
export const TAGS: Tag[] = readTable('catalogue/tags.txt')
  .flatMap(({ rows }) => rows)
  .map(([groups = '', id, name = '', picture = '', description = '', products]) => ({
    id: Number(id),
    groups: groups.split('+').map(Number),
    name,
    picture: motifNamed(picture),
    description,
    products: [...new Set(listIn(products).flatMap(productsNamed))],
  }))
