/*
 * Turns a press on a card's bookmark into a change of the shared card state and a request to the
 * service. `toggleBookmark` records the wanted state under the card's key before it sends
 * anything, then settles it or reverses it. While the request runs, newly fetched entries have to
 * be passed to `followFetched`, so that `isBookmarked` can tell whether the recorded press is
 * newer than the entry.
 */
import { updateInvestigationBookmark } from '@/core/api/health/healthProfileApi'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { untilLogout } from '@/core/store/session'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'
import {
  cardKeyOf,
  changeParameter,
  fetchOf,
  parameterState,
  type ParameterState,
} from '@/features/health-profile/parameter-card/parameterState'
import { showBookmarkToast } from '@/features/health-records/cards/showBookmarkToast'

type ParameterCard = Pick<CardSetting, 'customerRelationId' | 'isVisualizing' | 'fetchDataAfterBookMark'> & {
  item: InvestigationEntry
}

/** The customer's last press counts until a newer entry is fetched, which includes it. */
export function isBookmarked({ bookmark }: ParameterState, item: InvestigationEntry): boolean {
  const { is_bookmarked = false, sectionTitle } = item
  // The press is news while it is being saved, and afterwards only for an entry that comes from
  // the fetch noted in `from`.
  const isNews = bookmark && (bookmark.isBeingSaved || bookmark.from === fetchOf(item))
  return is_bookmarked || (isNews ? bookmark.isBookmarked : sectionTitle === 'Bookmarks')
}

export const isBeingSaved = (key: string): boolean => parameterState(key).bookmark?.isBeingSaved ?? false

const changeBookmark = (key: string, changes: Partial<ParameterState['bookmark']>) => {
  const { bookmark } = parameterState(key)
  if (bookmark) changeParameter(key, { bookmark: { ...bookmark, ...changes } })
}

/** An entry that arrives while the bookmark is being saved may be older than the press. */
export function followFetched(key: string, item: InvestigationEntry): void {
  const { bookmark } = parameterState(key)
  const from = fetchOf(item)
  // If the press was made on fetch A and fetch B arrives during the save, `from` moves to B. After
  // the save, the press is still news for B, but no longer for fetch C.
  if (bookmark?.isBeingSaved && bookmark.from !== from) changeBookmark(key, { from })
}

/** Changes the bookmark at once, and changes it back if it can't be saved. In the sample, nothing is saved. */
export async function toggleBookmark(card: ParameterCard): Promise<void> {
  const { item, isVisualizing, fetchDataAfterBookMark } = card
  const key = cardKeyOf(card)
  const isWanted = !isBookmarked(parameterState(key), item)
  changeParameter(key, {
    bookmark: { isBookmarked: isWanted, isBeingSaved: !isVisualizing, from: fetchOf(item) },
  })
  if (isVisualizing) return
  try {
    await untilLogout(save(card, isWanted))
  } catch {
    changeBookmark(key, { isBookmarked: !isWanted, isBeingSaved: false })
    return
  }
  // Comes before the reload. If the save still counted as running, `followFetched` would tie the
  // press to the reloaded entry as well.
  changeBookmark(key, { isBeingSaved: false })
  showBookmarkToast(isWanted)
  fetchDataAfterBookMark?.()
}

async function save({ item, customerRelationId }: ParameterCard, isWanted: boolean) {
  // In an async function this becomes a rejected promise, so a missing member is handled like a
  // failed request. The sample never gets here.
  if (customerRelationId === undefined) throw new Error('A bookmark belongs to a member.')
  const { investigation_id, investigation_method_mapping_id, method } = item.master_investigation_detail
  await updateInvestigationBookmark(
    { investigation_id, investigation_method_mapping_id, method },
    customerRelationId,
    isWanted ? 'add' : 'remove',
  )
}
