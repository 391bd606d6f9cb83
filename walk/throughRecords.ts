import { getDocumentAsync } from 'expo-document-picker'
import { File } from 'expo-file-system'
import { company } from './phone/company'
import { press, see } from './phone/steps'

const PICKED = {
  uri: 'file:///cache/letter.pdf',
  name: 'letter.pdf',
  mimeType: 'application/pdf',
  lastModified: 0,
}

/** All lists of the family's records, then those of one member. */
export async function throughRecords() {
  await press('PRESCRIPTIONS', 'tab')
  await see('Dr Sunita Kamath')
  await press('HEALTH PROFILE', 'tab')
  await press('REPORTS', 'tab')
  await press(/^Select Member/)
  await press(/^Tara Nair/, 'menuitem')
  await see('No health records found')
}

/** Adds a picked file as a prescription of a member. */
export async function throughRecordAdd() {
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [PICKED] })
  jest.spyOn(File.prototype, 'bytes').mockResolvedValueOnce(new TextEncoder().encode('%PDF-1.4 Dear Arjun'))
  await press('Save')
  await see('Please upload a file')
  await press('Upload')
  await press('File')
  await see(PICKED.name)
  await press(/^Who is/)
  await press('Arjun Nair', 'radio')
  await press('Save')
  await see('Health Records')
  expect(company.log.last({ path: '/health_record/', method: 'POST' })?.status).toBe(201)
}

/** Moves the record to another member, which leads back to the tab "Records". */
export async function throughRecordEdit() {
  await press('Delete')
  await press('CANCEL')
  await press(/^Who is/)
  await press('Arjun Nair', 'radio')
  await press('Save')
  await see('All Members')
}
