/*
 * Checks how the HTML of a note becomes a flat list of runs, and how its length is counted. Each
 * row of the table has a name, the HTML and the expected runs, which are written as one line to
 * keep them readable.
 */
import { parseHtmlToTextTree } from '@/features/health-records/cards/note/parseHtmlToTextTree'

/** The runs as one text. Looks and links stand before a run: "take [bold: 1] …". */
const written = (html: string) =>
  parseHtmlToTextTree(html)
    .elements.map(({ text, looks, href, isApart }) => {
      // The looks come first and the address last, as in "link+bold+tel:1". A run with neither
      // stands without brackets.
      const marks = [...looks, ...(href ? [href] : [])].join('+')
      return (isApart ? ' ' : '') + (marks ? `[${marks}: ${text}]` : text)
    })
    .join('')

// Some rows fix rules that differ from a browser's. A closing tag ends the innermost open tag,
// whatever its name, and an address in single quotes is ignored. Entities are decoded only once,
// so "&amp;lt;" ends as "&lt;", and unknown ones stay as they are.
test.each([
  ['white space beside a tag', 'take <b>1</b> 5mg', 'take [bold: 1] 5mg'],
  ['white space alone between tags', '<b>a</b> <i>b</i>', '[bold: a] [italic: b]'],
  ['no white space', 'H<u>2</u>O', 'H[underline: 2]O'],
  ['paragraphs', '<p>Hello</p><p>world</p>', 'Hello world'],
  ['a pasted heading', '<h2>Diet</h2><p>Rice</p>', 'Diet Rice'],
  ['a line break', 'Hello<br>world', 'Hello world'],
  ['a line break in bold words', '<b>Hello<br>world</b>!', '[bold: Hello] [bold: world]!'],
  ['a list', 'Buy<ul><li>milk</li><li>rice</li></ul>now', 'Buy milk rice now'],
  ['both kinds of bold and italic', '<strong>a</strong><em>b</em>', '[bold: a][italic: b]'],
  ['a link', '<A class="x" HREF="https://a.b/c">see</A>', '[link+https://a.b/c: see]'],
  ['looks from the outermost', '<a href="tel:1"><b>call</b></a>', '[link+bold+tel:1: call]'],
  ['an address in single quotes', "<a href='https://a.b'>see</a>", '[link: see]'],
  ['an empty address before a filled one', '<a href="" href="tel:1">see</a>', '[link+tel:1: see]'],
  ['a tag that stays open', 'a<b>b<span>c', 'a[bold: b][bold: c]'],
  ['a closing tag of another name', '<b>a<i>b</b>c', '[bold: a][bold+italic: b][bold: c]'],
  ['signs that open no tag', 'a < b > c', 'a b c'],
  ['a tag with a slash at its end', 'a<br/>b', 'abr/b'],
  ['entities, once', '&lt;b&gt; &amp;lt; &#39;&quot;&nbsp;&euro;&AMP;', `<b> &lt; '"\u00a0&euro;&AMP;`],
  ['nothing', '', ''],
])('%s', (_case, html, expected) => expect(written(html)).toBe(expected))

test('the length counts neither markup nor the blanks between runs', () => {
  // The long address must not count, nor the blank after 1234. That leaves 6 for "12 & 3", 4 for
  // the digits and 2 for the emoji, which takes two units in a JavaScript string: 12 in all.
  const link = `<a href="https://example.com/${'x'.repeat(200)}">1234 </a>`
  expect(parseHtmlToTextTree(`<p>12 &amp; 3</p> ${link}<p>😀</p>`).length).toBe('12 & 3'.length + 4 + 2)
})
