import { fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { asContentSection } from '@/features/product-page/content/contentDocument'
import { renderDynamicSection, renderWholeSection } from '@/features/product-page/content/contentRenderer'
import { Dna, Flask } from '@/features/product-page/content/pictures/headingPictures'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { links } from '@/platform/device/other-apps/links'
import { H } from '@/ui/scale'

const p = (text: string) => ({ key: 'paragraph', text })
const list = (isOrdered: boolean, ...items: unknown[]) => ({ key: 'list', isOrdered, items })
const CUT = { key: 'read-more-button' }

const read = (content: unknown[]) => asContentSection({ content })?.content ?? []
const show = (...content: unknown[]) => render(<View>{renderDynamicSection(read(content), 'About')}</View>)
const texts = () =>
  screen
    .queryAllByText(/./)
    .map(text => [text.props.children].flat().join(''))
    .join(' ')

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.clearAllTimers())

test.each([
  [[p('a'), p('b')], 'a b', 'a b'],
  [[CUT, p('a')], '', 'a'],
  [[p('a'), CUT, p('b'), CUT, p('c')], 'a', 'a b c'],
  [[list(false, CUT, p('a')), p('b')], '• • a b', '• • a b'],
])('%j shows "%s" in the page and "%s" in the sheet', (content, inline, whole) => {
  show(...content)
  expect(texts()).toBe(inline)
  render(<View>{renderWholeSection(read(content))}</View>)
  expect(texts()).toBe(whole)
})

test('broken and unknown items take no room', () => {
  const bare = [
    'heading1',
    'paragraph',
    'list',
    'expandable-info-set',
    'image',
    'table',
    'faqs',
    'constructor',
  ]
  show(
    null,
    'text',
    { key: 'Paragraph', text: 'b' },
    { key: 'table', rows: ['row'] },
    ...bare.map(key => ({ key })),
    p('a'),
  )
  expect(screen.toJSON()).toMatchObject({ children: [{ children: ['a'] }] })
})

test('a list counts every entry, and each nested one starts again', () => {
  show(list(true, p('a'), list(true, p('b'), list(false, p('c'))), { key: 'video' }, p('d')))
  expect(texts()).toBe('1. a 1. b • c 3. 4. d')
})

test.each([
  ['heading1', undefined, [0, 0]],
  ['heading1', 'flask', [1, 0]],
  ['heading1', 'atom', [0, 1]],
  ['heading2', 'flask', [0, 0]],
])('%s with the variant %s has %j flasks and helices', (key, variant, counts) => {
  show({ key, variant, text: 'Title' })
  expect(screen.getByRole('header', { name: 'Title' })).toBeOnTheScreen()
  expect([Flask, Dna].map(picture => screen.UNSAFE_queryAllByType(picture).length)).toEqual(counts)
})

test('each row of a table is sized by its own count, and a missing cell keeps its column', () => {
  show({
    key: 'table',
    headers: [{ text: 'A' }, { text: 'B' }],
    rows: [[{ text: '1' }, null, { text: '3' }]],
  })
  const cells = (role: string) =>
    screen.root.findAll(node => String(node.type) === 'View' && node.props.role === role)
  expect(cells('columnheader')[1]).toHaveStyle({ width: PAGE_WIDTH / 2 - H(40) })
  expect(cells('cell')).toHaveLength(3)
  expect(cells('cell')[2]).toHaveStyle({ width: H(120) })
  expect(cells('cell')[2]).toHaveTextContent('3')
})

test('one entry of an expandable set is open at a time', () => {
  const items = [
    { heading: 'One', contents: [p('a'), CUT, p('never')] },
    { heading: 'Two', contents: [p('b')] },
    { heading: 'Bare' },
  ]
  show({ key: 'expandable-info-set', items })
  expect(texts()).toBe('One Know more Two Know more Bare Know more')
  fireEvent.press(screen.getByText('One'))
  expect(texts()).toBe('One a Show less Two Know more Bare Know more')
  fireEvent.press(screen.getByLabelText('Know more: Two'))
  expect(texts()).toBe('One Know more Two b Show less Bare Know more')
  fireEvent.press(screen.getByText('Show less'))
  expect(texts()).toBe('One Know more Two Know more Bare Know more')
})

test('one question is open at a time, and an answer may hold questions of its own', () => {
  const faqs = (...entries: [string, unknown?][]) => ({
    key: 'faqs',
    items: entries.map(([text, answer]) => ({ question: { text }, answer: answer && [answer] })),
  })
  show(faqs(['Why?', faqs(['Really?', p('Yes')])], ['When?']))
  fireEvent.press(screen.getByText('Why?'))
  fireEvent.press(screen.getByText('Really?'))
  expect(texts()).toBe('Why? Really? Yes When?')
  fireEvent.press(screen.getByText('When?'))
  expect(texts()).toBe('Why? When?')
  expect(screen.getByRole('button', { expanded: true })).toHaveTextContent('When?')
})

test.each([
  ['https://site.test/terms', true],
  ['HTTP://site.test', true],
  ['mailto:care@site.test', true],
  ['tel:+911234', true],
  ['ruvezidovazur://home', true],
  ['javascript:alert(1)//https://', false],
  [' javascript:alert(1)', false],
  ['file:///data/report.pdf', false],
  ['intent://pay#Intent;end', false],
  ['sms:1234', false],
  ['/terms', false],
])('a link to "%s" is opened: %s', (address, isOpened) => {
  const open = jest.spyOn(links, 'open').mockReset().mockRejectedValue(new Error('No app for it'))
  show({ ...p('See {href[0]}'), href_list: [[address, 'this']] })
  fireEvent.press(screen.getByRole('link', { name: 'this' }))
  expect(open.mock.calls).toEqual(isOpened ? [[address]] : [])
})
