/** @jest-environment node */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { type Company, startCompany } from '../company'
import { ask } from '../testing/ask'

const PDF = '%PDF-1.4 Lipid profile'
/**
 * Each start uses the same state file in this folder, so a restarted company finds what the
 * earlier one kept.
 */
const folder = mkdtempSync(path.join(tmpdir(), 'company-'))
/**
 * The company's clock, which stands still until a test moves it.
 */
let time = 0
let company: Company

const start = async () => {
  company = await startCompany({ now: () => time, stateFile: path.join(folder, 'books.json') })
}
// A new company also starts with an empty list of recent uploads, so the tests do not use up each
// other's limit.
beforeEach(start)
afterEach(() => company.close())
afterAll(() => rmSync(folder, { recursive: true }))

/**
 * The multipart body is written by hand: the empty line ends the part's headers, and the route
 * looks for the field name 'prescription'.
 */
const upload = (content: string) =>
  ask(`${company.settings.API_HOST}/prescription/upload/`, {
    headers: { 'content-type': 'multipart/form-data; boundary=edge' },
    body: `--edge\r\nContent-Disposition: form-data; name="prescription"; filename="a.pdf"\r\nContent-Type: application/pdf\r\n\r\n${content}\r\n--edge--`,
  })

test('a prescription is served as it came, also after a restart, and nothing else is', async () => {
  const name = path.basename((await upload(PDF)).json.file_url)
  await company.close()
  await start()
  const get = (file: string) =>
    ask(`${company.settings.API_HOST}/prescription/files/${encodeURIComponent(file)}`)
  expect(await get(name)).toEqual({ status: 200, type: 'application/pdf', json: PDF })
  // Encoding turns the slashes into %2F, so the whole text reaches the route as one name.
  expect((await get(`../uploads/${name}`)).status).toBe(404)
})

// The limit is 10 * 1024 * 1024 = 10485760 bytes, which 11000000 exceeds.
test.each([
  ['empty', () => '', /empty/],
  ['too large', () => PDF.padEnd(11_000_000), /10 MB/],
  ['only called a PDF', () => '<script>', /picture or a PDF/],
])('a file that is %s is refused with the reason', async (_name, content, reason) => {
  expect(await upload(content())).toMatchObject({
    status: 400,
    json: { non_field_errors: [expect.stringMatching(reason)] },
  })
})

test('a flood of uploads is turned away for a minute', async () => {
  for (let count = 0; count < 10; count++) expect((await upload(PDF)).status).toBe(201)
  expect((await upload(PDF)).status).toBe(429)
  time += 60_000
  expect((await upload(PDF)).status).toBe(201)
})
