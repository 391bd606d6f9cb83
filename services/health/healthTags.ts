import { listIn, readTable } from '../data/tables'
import { findParameter } from '../laboratory/parameters'

export type HealthTag = {
  id: number
  name: string
  /** The numbers of the parameters that matter for this condition. */
  parameters: number[]
}
type MasterTag = HealthTag & { kinds: HealthTag[] }

const readTag = ([id, name = '', parameters]: string[]): HealthTag => ({
  id: Number(id),
  name,
  parameters: listIn(parameters).map(parameter => findParameter(parameter).id),
})

const [, ...sections] = readTable('health/healthTags.txt')

/** The health conditions that members can have, each with its kinds. */
export const MASTER_TAGS: MasterTag[] = sections.map(({ heading, rows }) => ({
  ...readTag(heading),
  kinds: rows.map(readTag),
}))

export const HEALTH_TAGS: HealthTag[] = MASTER_TAGS.flatMap(({ kinds, ...tag }) => [tag, ...kinds])
