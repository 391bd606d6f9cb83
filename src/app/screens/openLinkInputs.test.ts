/*
 * Pins down how the inputs of a link are read and which addresses count as attribution links. Both
 * are tables of plain calls without any rendering.
 */
import { isAttributionLink, readOpenLink } from '@/app/screens/openLinkInputs'

const PAGE = 'https://velzin.test/terms'

// Only the fields named in a row are compared. The two rows about the bar differ because of "||":
// a false parameter falls through to the missing property and gives undefined, which keeps the
// bar, while a false property is itself the result and hides it.
test.each([
  ['a page under its bar', { link: PAGE }, {}, { link: PAGE, isOutside: false, hasTopBar: true }],
  ['parameters before properties', { link: PAGE }, { link: 'https://other.test' }, { link: PAGE }],
  ['the browser', { link: PAGE, openOutSideApp: true }, {}, { isOutside: true }],
  ['a text "false" from a deep link', { link: PAGE, openOutSideApp: 'false' }, {}, { isOutside: false }],
  ['a false parameter keeps the bar', { link: PAGE, showTopBar: false }, {}, { hasTopBar: true }],
  ['a false property hides the bar', undefined, { link: PAGE, showTopBar: false }, { hasTopBar: false }],
  ['nothing to show', undefined, {}, { link: '' }],
])('%s', (_name, parameters, properties, expected) => {
  expect(readOpenLink(parameters, properties)).toMatchObject(expected)
})

test.each([
  ['https://links.test/lOcL/abc', 'lOcL', true],
  ['https://links.test/other', 'lOcL', false],
  ['https://links.test/lOcL/abc', '', false],
])('%s with template "%s" is an attribution link: %s', (address, templateId, expected) =>
  expect(isAttributionLink(address, templateId)).toBe(expected),
)
