/*
 * Waits for a pause in typing, fetches the matches and, once one is picked, its details. Searches
 * and picks share one runner, and each checks its own signal after waiting, so an outdated answer
 * changes nothing.
 */
import { useEffect, useRef, useState } from 'react'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { createNewestRun } from '@/core/newestRun'
import type { PlaceDetails, Prediction } from '@/features/address/places/placeRecords'
import { getPlaceDetails, searchPlaces } from '@/features/address/places/placesApi'
import { useFailedLoad } from '@/ui/failures/failedLoads'

export const TYPING_PAUSE_MS = 300
/**
 * Compared with the trimmed text: "a " counts as one letter.
 */
const LEAST_LENGTH = 2

/** The text of a place search and its matches. Each action of the customer ends the request before it. */
export function usePlaceSearch(onPick?: (prediction: Prediction, details: PlaceDetails) => void) {
  const [locationSearchText, setText] = useState('')
  const [results, setResults] = useState<Prediction[] | 'failed'>()
  /** The typed text hasn't led to a place yet. */
  const [isSearching, setSearching] = useState(false)
  const [request] = useState(createNewestRun)
  // Lets dropPick tell a pick from a search.
  const lastPick = useRef<AbortSignal>(undefined)
  useEffect(() => request.end, [request])

  function search(text: string) {
    setText(text)
    setSearching(text !== '')
    // Begins before the length check, so that clearing the text also ends the request that would
    // refill the list.
    const signal = request.begin()
    if (text.trim().length < LEAST_LENGTH) return setResults(undefined)
    const timer = setTimeout(async () => {
      const found = await searchPlaces(text, signal).catch(() => 'failed' as const)
      if (!signal.aborted) setResults(found)
    }, TYPING_PAUSE_MS)
    signal.addEventListener('abort', () => clearTimeout(timer))
  }

  useFailedLoad(results === 'failed' && (() => search(locationSearchText)))

  function clearResults() {
    request.end()
    setResults(undefined)
  }

  async function pick(prediction: Prediction) {
    const signal = request.begin()
    lastPick.current = signal
    const details = await getPlaceDetails(prediction.place_id, signal).catch(() => undefined)
    if (signal.aborted) return
    // The matches stay listed for another try.
    if (!details) return toastAlertMessage("Couldn't update address")
    onPick?.(prediction, details)
    // Sets the text directly, as search() would look the description up again.
    setText(prediction.description)
    setSearching(false)
    clearResults()
  }

  return {
    locationSearchText,
    results,
    isSearching,
    search,
    pick,
    clearResults,
    // Ends the runner only while the last pick's signal is open. A search typed since has aborted
    // that signal, and goes on.
    dropPick: () => lastPick.current?.aborted === false && request.end(),
  }
}
