import { isRefused } from '@/core/location/askForPermissions'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { currentSession } from '@/core/store/session'
import type { AppThunk } from '@/core/store/state'
import { updateUser, type ImportedContact } from '@/core/user/userSlice'
import { addressBook } from '@/platform/device/contacts/addressBook'
import type { DeviceContact } from '@/platform/device/contacts/addressBook.types'
import { permissions } from '@/platform/device/permissions'

const isGranted = async (how: 'check' | 'request') => !isRefused(await permissions[how]('contacts'))

/** Asks the customer for the permission if it is missing. */
export async function mayReadContacts(): Promise<boolean> {
  try {
    return (await isGranted('check')) || (await isGranted('request'))
  } catch {
    return false
  }
}

/** Puts the address book into the store. With `silentOnFailure` the customer is not asked for the permission. */
export const getUpdateContacts =
  ({ silentOnFailure = false } = {}): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      if (!(await isGranted('check'))) {
        dispatch(updateUser({ importedContacts: [] }))
        if (silentOnFailure || !(await isGranted('request'))) return
      }
      const session = currentSession()
      const entries = await addressBook.readAll()
      if (session !== currentSession()) return
      dispatch(updateUser({ importedContacts: entries.flatMap(entry => importedFrom(entry) ?? []) }))
    } catch {
      // The former list stays, and a name can always be typed.
    }
  }

/** Only the first number counts. */
function importedFrom(entry: DeviceContact): ImportedContact | undefined {
  const { id, givenName, middleName, familyName, thumbnail, numbers } = entry
  const [written = ''] = numbers
  if (!PhoneNumberHelper.isWholeNumber(written)) return undefined
  return {
    recordId: id,
    name: middleName ? `${givenName} ${middleName} ${familyName}` : `${givenName} ${familyName}`,
    avatar: thumbnail,
    first_name: givenName,
    last_name: familyName,
    mobile_number: written,
    formattedPhoneNumber: PhoneNumberHelper.getFormattedPhoneNumber(written).number,
  }
}
