import { useEffect, useState } from 'react'
import {
  AssistanceChannels,
  type ChannelRowOptions,
} from '@/features/assisted-purchase/channels/AssistanceChannels'
import type { HelpFlow, HelpHost } from '@/features/assisted-purchase/flow/helpFlow'
import { useHelpFlow, useHelpState } from '@/features/assisted-purchase/flow/useHelpFlow'
import { lazyComponent, loadAhead } from '@/ui/loading/lazyComponent'

type AssistedPurchaseProps = HelpHost & ChannelRowOptions & { showAssistanceChannels?: boolean }

const HelpSheets = lazyComponent(() =>
  import('@/features/assisted-purchase/sheets/HelpSheets').then(module => module.HelpSheets),
)

/**
 * Help with ordering: a call back, a chat, or a prescription followed by either. The row is as wide as its parent, and
 * has no margins. On the home page it keeps the typed and attached data for as long as the page lives.
 */
export function AssistedPurchase(props: AssistedPurchaseProps) {
  const {
    pageType,
    searchQuery,
    productHeading,
    selectedCityCode,
    showAssistanceChannels = true,
    ...row
  } = props
  const isOnHomePage = (row.channelCalledFrom ?? 'home-page') === 'home-page'
  const flow = useHelpFlow(
    { pageType, searchQuery, productHeading, selectedCityCode },
    { staysWithScreen: isOnHomePage },
  )
  return (
    <>
      {showAssistanceChannels && (
        <AssistanceChannels {...row} handleChannelSelection={flow.handleChannelSelection} />
      )}
      <SheetsOnceWanted flow={flow} isCallbackChannelDisabled={row.isCallbackChannelDisabled} />
    </>
  )
}

/**
 * The sheets' code is fetched with the first press, or earlier in a quiet moment. The sheets are then drawn at once,
 * since fetched code runs only when it is drawn.
 */
function SheetsOnceWanted(props: { flow: HelpFlow; isCallbackChannelDisabled?: boolean }) {
  const isWanted = useHelpState(props.flow, state => state.sheet !== null)
  const [wasWanted, setWanted] = useState(false)
  if (isWanted && !wasWanted) setWanted(true)
  useEffect(() => void loadAhead([HelpSheets]).then(() => setWanted(true)), [])
  return wasWanted && <HelpSheets {...props} />
}
