import { useEffect, useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { getAccountInfo } from '@/core/api/health/healthProfileApi'
import type { HealthProfileAccount, SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { whileWanted } from '@/core/whileWanted'

export type BannerKind = 'orderNow' | 'addMedicalCondition' | 'addFamilyCondition' | 'completeProfile'

/**
 * The invitation for a member without values. undefined until the first answer about this member. After that the last
 * answer counts, even if a later request fails.
 */
export function useBannerKind(
  memberId: RecordId | undefined,
  sections: SnapshotSection[],
  /** false during a search and for the sample. Then there is no invitation, and no request. */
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
