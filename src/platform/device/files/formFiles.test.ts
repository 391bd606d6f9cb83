/*
 * Sends a form with a text and a file through the phone's own conversion and compares the finished
 * body line by line, since that is where a part without bytes would fail.
 */
import { formFiles } from './formFiles'

// The content names the address that was opened, so the body also proves that the plain path
// became a file address with its space escaped.
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({ bytes: async () => Buffer.from(`content of ${uri}`) })),
}))

// The phone's own forms and their way into a request, which Jest otherwise replaces by Node's.
const PhoneFormData = jest.requireActual('react-native/Libraries/Network/FormData').default as typeof FormData
const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData')
const { convertFormDataAsync } = jest.requireActual('expo/src/winter/fetch/convertFormData')

test('a picked file reaches the request under its name and type', async () => {
  installFormDataPatch(PhoneFormData)
  const form = new PhoneFormData()
  form.append('customer_relation_id', '3')
  await formFiles.append(form, 'files', {
    uri: '/tmp/my scan.pdf',
    name: 'my scan.pdf',
    type: 'application/pdf',
  })
  // "edge" is the boundary: it opens each part as "--edge" and closes the body as "--edge--".
  const { body } = await convertFormDataAsync(form, 'edge')
  expect(new TextDecoder().decode(body).split('\r\n')).toEqual([
    '--edge',
    'content-disposition: form-data; name="customer_relation_id"',
    '',
    '3',
    '--edge',
    'content-disposition: form-data; name="files"; filename="my%20scan.pdf"',
    'content-type: application/pdf',
    '',
    'content of file:///tmp/my%20scan.pdf',
    '--edge--',
    '',
  ])
})
