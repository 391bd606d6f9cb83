/*
 * Plays a request for a call, with a prescription attached. The picker and the reading of the file
 * are each mocked for one call, and the reading stays open until the upload's progress has been
 * seen. At the end, the stored file is fetched back and compared with what was read.
 */
import { getDocumentAsync } from 'expo-document-picker'
import { File } from 'expo-file-system'
import { Platform } from 'react-native'
import { company } from './phone/company'
import { press, see, type } from './phone/steps'

/**
 * The address has `%20` where the name has a space, so the check of `fileName` below also shows
 * that the name wasn't cut from the address.
 */
const PICKED = {
  uri: 'file:///cache/Dr%20Rao.pdf',
  name: 'Dr Rao.pdf',
  mimeType: 'application/pdf',
  lastModified: 0,
}
const CONTENT = '%PDF-1.4 Lipid profile'

/** On the home page: all sheets for help with ordering, from a picked file to the sent request. */
export async function throughHelp() {
  let finishReading = () => {}
  const readFiles: string[] = []
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [PICKED] })
  // A `function` and not an arrow, because `this` is the file being read.
  jest.spyOn(File.prototype, 'bytes').mockImplementationOnce(function (this: File) {
    readFiles.push(this.uri)
    return new Promise(resolve => (finishReading = () => resolve(new TextEncoder().encode(CONTENT))))
  })

  await press('Upload Prescription')
  await press('Upload PDF')
  await see('Uploading..')
  expect(readFiles).toEqual([PICKED.uri])
  finishReading()
  await see('How would you like to connect?')
  await press('Order on Call')
  await type('Contact Number', '9876543210')
  await press('Place Request')
  await see('Request Placed!')
  await press('Close')

  const [request] = company.callBackRequests()
  expect(request).toMatchObject({ number: '9876543210', fileName: PICKED.name })
  expect(await (await fetch(request!.prescriptionUrl!)).text()).toBe(CONTENT)
  // Only phones can set this header, so no journey checks it.
  const { APP_VERSION } = company.settings
  expect(company.log.last({ path: '/customer/lead/' })?.headers['user-agent']).toBe(
    `${APP_VERSION}/${Platform.OS}/${APP_VERSION}`,
  )
}
