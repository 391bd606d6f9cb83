/*
 * Mounts the five sheets of the assisted purchase side by side and gives them the same `flow`.
 * They get no prop that says which one is open.
 */
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import { AnalysingBottomSheet } from '@/features/assisted-purchase/sheets/AnalysingBottomSheet'
import { AssistanceChannelSelectionModal } from '@/features/assisted-purchase/sheets/AssistanceChannelSelectionModal'
import { AssistedRequestCallBackModal } from '@/features/assisted-purchase/sheets/AssistedRequestCallBackModal'
import { AssistedRequestPlacedBottomSheet } from '@/features/assisted-purchase/sheets/AssistedRequestPlacedBottomSheet'
import { PrescriptionUploadBottomSheet } from '@/features/assisted-purchase/sheets/PrescriptionUploadBottomSheet'

type HelpSheetsProps = { flow: HelpFlow; isCallbackChannelDisabled?: boolean }

/**
 * Whoever renders this has to pass one lasting `flow`, as the sheets share nothing else.
 * `isCallbackChannelDisabled` matters to the choice of channel alone and stays `undefined` if it
 * is left out.
 */
export const HelpSheets = ({ flow, isCallbackChannelDisabled }: HelpSheetsProps) => (
  <>
    <PrescriptionUploadBottomSheet flow={flow} />
    <AnalysingBottomSheet flow={flow} />
    <AssistanceChannelSelectionModal flow={flow} isCallbackChannelDisabled={isCallbackChannelDisabled} />
    <AssistedRequestCallBackModal flow={flow} />
    <AssistedRequestPlacedBottomSheet flow={flow} />
  </>
)
