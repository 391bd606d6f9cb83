/*
 * Goes through the family's sheets up to, but not through, a merge and a deletion.
 */
import { closeSheet, press, see } from './phone/steps'

export async function throughFamily() {
  await press('Family and Friends')
  await see('Tara Nair')
  await press('Dismiss')
  await see('Dismiss Merge')
  await press('Close')

  await press('Family options')
  await press('Merge Profiles', 'menuitem')
  await press(/^Arjun Nair/, 'checkbox')
  await press(/^Tara Nair/, 'checkbox')
  await press('Merge Profiles')
  await press(/^Arjun Nair/, 'radio')
  await see('Will be removed')
  // Closed before the merge is confirmed, since the deletion below still needs Arjun Nair in the
  // list.
  await press('Close')

  await press('Family options')
  await press('Delete Members', 'menuitem')
  await press(/^Arjun Nair/, 'checkbox')
  await press('Cancel')
  await closeSheet()
}
