import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry } from '@/core/api/healthProfileRecords'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'

type MainCardProps = Omit<CardSetting, 'customer'> & {
  /** With the title of the section that it stands in. */
  item: InvestigationEntry
  /** The parameter whose tab may be open. */
  selectedIdForCards: RecordId
  setSelectedIdForCards: (investigationId: RecordId) => void
}

/** One parameter: its last value, its trend and its remarks. */
export const MainCard = (_: MainCardProps) => null
