/*
 * Checks that the form offers "Delete" for a relative but not for the account holder.
 */
import { screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { FamilyMemberEdit } from '@/features/profile/personal-details/FamilyMemberEdit'
import { showScreen } from '@/testing/showScreen'

test.each([
  ['a relative can be deleted', 'child', 1],
  ['the account holder can’t', 'self', 0],
])('%s', async (_who, relationship, buttons) => {
  const relative = JSON.stringify({ id: 1, name: 'Asha', relationship })
  // The cast allows props with just what the form reads while it renders. `goBack` is undefined
  // here, which is harmless until something calls it.
  const props = { navigation: {}, route: { params: { relative } } } as unknown
  await showScreen(<FamilyMemberEdit {...(props as ComponentProps<typeof FamilyMemberEdit>)} />, {
    name: 'FamilyMemberEdit',
  })
  expect(screen.queryAllByRole('button', { name: 'Delete' })).toHaveLength(buttons)
})
