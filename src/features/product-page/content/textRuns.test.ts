/*
 * Checks how a text is cut at its markers, from the raw record through asRichText to the runs.
 */
import { asRichText } from '@/features/product-page/content/contentDocument'
import { textRuns } from '@/features/product-page/content/textRuns'

/**
 * The null and 'broken' hold their places, so later entries keep their numbers.
 */
const LISTS = {
  bold_list: ['zero', 'one', null, 'three'],
  href_list: [['tel:1', 'call'], 'broken', ['tel:2']],
}

/**
 * Writes each run as a short string: *bold*, label→address for a link, plain text as it is.
 */
const written = (richText: object) =>
  textRuns(asRichText(richText) ?? {}).map(run =>
    run.kind === 'link' ? `${run.text}→${run.address}` : run.kind === 'bold' ? `*${run.text}*` : run.text,
  )

test.each([
  ['No markers', ['No markers']],
  ['{bold[0]} and {href[0]}', ['*zero*', ' and ', 'call→tel:1']],
  ['a{bold[1]}{bold[01]}b', ['a', '*one*', '*one*', 'b']],
  ['{{bold[0]}}', ['{', '*zero*', '}']],
  // A broken entry doesn't move the others.
  ['{bold[2]}{bold[3]}', ['*three*']],
  ['a{bold[9]}b{href[1]}c{href[2]}d{href[9]}', ['a', 'b', 'c', 'd']],
])('"%s" is cut into %j', (text, runs) => expect(written({ ...LISTS, text })).toEqual(runs))

test.each(['{Bold[0]}', '{bold[ 0]}', '{bold[-1]}', '{bold[]}', '{bold[a]}', '{italic[0]}', '{bold[0]'])(
  '%s is no marker, and stays as typed',
  text => expect(written({ ...LISTS, text })).toEqual([text]),
)

test('if the lists or the text are missing, the rest still shows', () => {
  // A bare string must not pass for a list: indexed directly, 'zero'[0] would give a bold "z".
  expect(written({ text: 'a{bold[0]}{href[0]}', bold_list: 'zero' })).toEqual(['a'])
  expect(written(LISTS)).toEqual([])
})
