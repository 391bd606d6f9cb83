import { useEffect, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { FoundDoctor } from '@/core/api/doctorRecords'
import { getDoctorSearchResults } from '@/core/api/doctorsApi'
import { whileWanted } from '@/core/whileWanted'

export type DirectorySearch = ReturnType<typeof useDoctorSearch>

/** Searches again at each change of the text. Only the answer for the newest text counts. */
export function useDoctorSearch() {
  const [text, setText] = useState<string>()
  const [doctorSearchList, setDoctorSearchList] = useState<FoundDoctor[]>([])
  const [isLoading, setLoading] = useState(false)

  useEffect(() => {
    if (text === undefined) return
    const search = getDoctorSearchResults(text).then(({ results = [] }) => {
      sendToAllButFirebase(EventNames.addSearchDoctorSearchQuery, {
        searchResults: results,
        searchQuery: text,
      })
      return results
    })
    return whileWanted(
      search,
      results => {
        setDoctorSearchList(results)
        setLoading(false)
      },
      // The last results stay, and the doctor can still be typed in.
      () => setLoading(false),
    )
  }, [text])

  function fetchDoctorSearchResults(typed: string) {
    if (typed === text) return
    setText(typed)
    setLoading(true)
  }

  return { text: text ?? '', doctorSearchList, isLoading, fetchDoctorSearchResults }
}
