import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState, useSyncExternalStore } from 'react'
import {
  createHelpFlow,
  type HelpFlow,
  type HelpHost,
  type HelpState,
} from '@/features/assisted-purchase/flow/helpFlow'
import { takeStoredPhoto } from '@/features/assisted-purchase/flow/takeStoredPhoto'

let kept: { routeKey: string; flow: HelpFlow } | undefined

/**
 * The flow is kept here, since a list may remove a row that is out of view. After a new sign-in the screen has another
 * key, and so a new flow.
 */
function flowOfScreen(routeKey: string, host: HelpHost): HelpFlow {
  if (kept?.routeKey !== routeKey) kept = { routeKey, flow: createHelpFlow(host) }
  return kept.flow
}

/** A fresh flow for each mount, unless it `staysWithScreen`. It uploads the photo that the camera leaves behind. */
export function useHelpFlow(host: HelpHost, { staysWithScreen }: { staysWithScreen: boolean }): HelpFlow {
  const navigation = useNavigation()
  const { key } = useRoute()
  const [flow] = useState(() => (staysWithScreen ? flowOfScreen(key, host) : createHelpFlow(host)))
  useEffect(() => flow.followHost(host), [flow, host])
  useEffect(() => flow.show(), [flow])

  useEffect(() => {
    const uploadStoredPhoto = () => void takeStoredPhoto().then(photo => photo && flow.upload(photo))
    // A list may have removed this row while the camera was open. It is then mounted after its screen has come to the
    // front.
    if (navigation.isFocused()) uploadStoredPhoto()
    return navigation.addListener('focus', uploadStoredPhoto)
  }, [flow, navigation])

  return flow
}

export const useHelpState = <Value>(flow: HelpFlow, select: (state: HelpState) => Value): Value =>
  useSyncExternalStore(flow.subscribe, () => select(flow.current()))
