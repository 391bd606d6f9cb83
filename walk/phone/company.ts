import type { Company } from '../../services/company'

/** The local company of this file of the walk. */
export const { company } = globalThis as unknown as { company: Company }
