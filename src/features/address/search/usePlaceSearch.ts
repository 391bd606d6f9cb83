import { useEffect, useRef, useState } from 'react'
import { toastAlertMessage } from '@/core/messages/snackbar'
import type { PlaceDetails, Prediction } from '@/features/address/places/placeRecords'
import { getPlaceDetails, searchPlaces } from '@/features/address/places/placesApi'
import { useFailedLoad } from '@/ui/failures/failedLoads'

export const TYPING_PAUSE_MS = 300
const LEAST_LENGTH = 2

/** The text of a place search and its matches. Whatever the customer does next ends the request before it. */
export function usePlaceSearch(onPick?: (prediction: Prediction, details: PlaceDetails) => void) {
  const [locationSearchText, setText] = useState('')
  const [results, setResults] = useState<Prediction[] | 'failed'>()
  const running = useRef<AbortController>(undefined)
  const lastPick = useRef<AbortController>(undefined)
  useEffect(() => () => running.current?.abort(), [])

  function begin() {
    running.current?.abort()
    running.current = new AbortController()
    return running.current.signal
  }

  function search(text: string) {
    setText(text)
    const signal = begin()
    if (text.trim().length < LEAST_LENGTH) return setResults(undefined)
    const timer = setTimeout(async () => {
      const found = await searchPlaces(text, signal).catch(() => 'failed' as const)
      if (!signal.aborted) setResults(found)
    }, TYPING_PAUSE_MS)
    signal.addEventListener('abort', () => clearTimeout(timer))
  }

  useFailedLoad(results === 'failed' && (() => search(locationSearchText)))

  function clearResults() {
    running.current?.abort()
    setResults(undefined)
  }

  async function pick(prediction: Prediction) {
    const signal = begin()
    lastPick.current = running.current
    const details = await getPlaceDetails(prediction.place_id, signal).catch(() => undefined)
    if (signal.aborted) return
    // The matches stay listed for another try.
    if (!details) return toastAlertMessage("Couldn't update address")
    onPick?.(prediction, details)
    setText(prediction.description)
    clearResults()
  }

  return {
    locationSearchText,
    results,
    search,
    pick,
    clearResults,
    dropPick: () => lastPick.current?.abort(),
  }
}
