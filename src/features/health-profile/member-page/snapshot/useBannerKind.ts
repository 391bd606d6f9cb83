import { useEffect, useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { getAccountInfo } from '@/core/api/health/healthProfileApi'
import type { HealthProfileAccount, SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { whileWanted } from '@/core/whileWanted'

export type BannerKind = 'orderNow' | 'addMedicalCondition' | 'addFamilyCondition' | 'completeProfile'

/**
 * What a member without values is invited to. undefined until the first answer about this member; from then on the
 * last one holds, also when a later request fails.
 */
export function useBannerKind(
  memberId: RecordId | undefined,
  sections: SnapshotSection[],
  /** While something is searched or the sample is on, nobody is invited, and nothing is asked. */
  isNeeded: boolean,
) {
  const [chosen, setChosen] = useState<{ memberId: RecordId; kind: BannerKind }>()

  useEffect(() => {
    if (!isNeeded || memberId === undefined) return
    const choose = (kind?: BannerKind) =>
      setChosen(last => ({ memberId, kind: kind ?? (last?.memberId === memberId ? last.kind : 'orderNow') }))
    return whileWanted(
      getAccountInfo(memberId),
      account => choose(sections.length === 0 ? 'orderNow' : kindFor(account)),
      () => choose(),
    )
  }, [memberId, sections, isNeeded])

  return chosen && chosen.memberId === memberId ? chosen.kind : undefined
}

function kindFor({ health_conditions, family_conditions }: HealthProfileAccount): BannerKind {
  if (health_conditions?.length) return 'addMedicalCondition'
  return family_conditions?.length ? 'addFamilyCondition' : 'completeProfile'
}
