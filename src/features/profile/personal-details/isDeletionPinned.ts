const SMALL_SCREEN = 700
const MOST_MEMBERS = 4
const LONGEST_EMAIL = 90

type Seen = { screenHeight: number; members?: unknown[]; email?: string | null }

/** Whether "Delete account" is pinned to the screen's end, or scrolls with the page. */
export const isDeletionPinned = ({ screenHeight, members, email }: Seen) =>
  members !== undefined &&
  (screenHeight <= SMALL_SCREEN || (members.length <= MOST_MEMBERS && (email?.length ?? 0) <= LONGEST_EMAIL))
