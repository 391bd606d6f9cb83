import type { RecordId } from '@/core/api/customerRecords'
import type { ComparisonCheckup } from '@/features/product-sections/comparison/comparisonPlans'

type Plan = Pick<ComparisonCheckup, 'id' | 'profiles'>

export type MergedParameter = { name: string; presentInCheckupIds: RecordId[] }
export type MergedProfile = { name: string; parameters: MergedParameter[] }

export const isInBoth = (parameter: MergedParameter) => parameter.presentInCheckupIds.length > 1

/**
 * The first plan's profiles, followed by those that only the second plan has. In each profile, the parameters that
 * both plans measure come first.
 */
export function mergeProfiles(first: Plan, second: Plan): MergedProfile[] {
  const names = new Set([...first.profiles, ...second.profiles].map(({ name }) => name))
  return [...names].map(profile => {
    const measuredBy = (plan: Plan) => plan.profiles.find(({ name }) => name === profile)?.parameters ?? []
    const parameters = [...new Set([...measuredBy(first), ...measuredBy(second)])].map(name => ({
      name,
      presentInCheckupIds: [first, second]
        .filter(plan => measuredBy(plan).includes(name))
        .map(({ id }) => id),
    }))
    return {
      name: profile,
      parameters: [...parameters.filter(isInBoth), ...parameters.filter(one => !isInBoth(one))],
    }
  })
}
