/*
 * Pins how a configured tab list is read: unknown names and other values drop out, a repeated tab
 * keeps its first place, and a list with nothing left gives the app's own.
 */
import { readTabs } from '@/app/tabs/readTabs'
import { asNavigationConfig } from '@/core/config/documents/navigationConfig'

const OWN = ['HOME', 'TESTS', 'CHECKUPS', 'RECORDS', 'PROFILE']

test.each([
  [
    ['PHC', 'HOME'],
    ['PHC', 'HOME'],
  ],
  [
    ['HOME', 'home', 'SHOP', 7, 'HOME', 'TESTS'],
    ['HOME', 'TESTS'],
  ],
  [['SHOP'], OWN],
  [[], OWN],
  ['HOME', OWN],
  [undefined, OWN],
])('bottomTabs %j gives %j', (bottomTabs, expected) => {
  expect(readTabs(asNavigationConfig({ bottomTabs }))).toEqual(expected)
})

test('a document that is missing gives the own tabs', () => expect(readTabs(undefined)).toEqual(OWN))
