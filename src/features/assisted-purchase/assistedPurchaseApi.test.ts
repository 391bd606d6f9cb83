/*
 * Checks what the lead and the upload put into their forms, and how each kind of answer comes back
 * to the caller. A pretended server takes the requests and gives the answer that the test sets, so
 * neither needs a network. Failures have to arrive as values, not as rejections.
 */
import { settings } from '@/core/settings'
import {
  createPrescriptionLead,
  uploadPrescriptionToS3,
} from '@/features/assisted-purchase/assistedPurchaseApi'
import { formFiles } from '@/platform/device/files/formFiles'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'

const FILE = { uri: '/photos/one.jpg', type: 'image/jpeg', name: 'one.jpg' }
const GENERIC = "Something went wrong. We couldn't upload your prescription."

const partsOf = (request?: SentRequest) => [...(request?.body as FormData)]

beforeEach(() => {
  // Stores just the file's uri as the part, which makes the form's entries plain text that can be
  // compared.
  jest.spyOn(formFiles, 'append').mockImplementation(async (form, name, { uri }) => form.append(name, uri))
})

test('the lead names its sender by version, and a prescription only when there is one', async () => {
  const sent = pretendServer(() => [201, {}])
  const lead = { mobileNumber: '9876543210', name: 'Meera', cityCode: 'NOA' }
  await createPrescriptionLead({
    ...lead,
    channel: 'prescription',
    fileName: 'a.pdf',
    remoteUrl: 'https://files/a',
  })
  // Empty texts for the file lead to no parts at all, and a missing channel is written as null in
  // the JSON.
  await createPrescriptionLead({ ...lead, fileName: '', remoteUrl: '' })

  // The entries are compared in order, so this list also fixes the order of the form's fields.
  const always = (channel: string) => [
    ['name', 'Meera'],
    ['number', '9876543210'],
    ['textual_prescription', ''],
    ['city_code', 'NOA'],
    ['other_source_meta', `{"feature":"assisted_flow","channel":${channel}}`],
    ['utm_info.utm_content', 'assisted_flow'],
  ]
  expect(sent.map(partsOf)).toEqual([
    [...always('"prescription"'), ['file_name', 'a.pdf'], ['prescription_url', 'https://files/a']],
    always('null'),
  ])
  expect(sent[0]?.headers['user-agent']).toBe(`${settings.APP_VERSION}/ios/${settings.APP_VERSION}`)
})

test('a lead that nobody answers ends after half a minute', async () => {
  // Has to come before the call, which starts its time limit at once.
  jest.useFakeTimers()
  pretendServer(() => new Promise(() => {}))
  const ended = jest.fn()
  void createPrescriptionLead({ mobileNumber: '9876543210', name: 'Meera', cityCode: 'NOA' }).then(ended)
  // Exactly the limit, so the abort fires within this step.
  await jest.advanceTimersByTimeAsync(30_000)
  jest.useRealTimers()
  expect(ended).toHaveBeenCalledWith({ noAnswer: 'ERR_CANCELED' })
})

test('an upload gives the address of the file', async () => {
  const sent = pretendServer(() => [200, { file_url: 'https://files/one' }])
  expect(await uploadPrescriptionToS3(FILE)).toEqual({ prescriptionS3Url: 'https://files/one', error: null })
  expect(partsOf(sent[0])).toEqual([['prescription', FILE.uri]])
})

// Only a 400 may show the server's own reason, and then the first one. The 500 row carries both an
// address and a reason, and neither is used.
test.each<[string, Answer, string]>([
  ['a refusal with reasons', [400, { non_field_errors: ['Too dark.', 'Too small.'] }], 'Too dark.'],
  ['a refusal without', [400, { non_field_errors: [] }], GENERIC],
  ['a refusal that is no record', [400, 'Bad request'], GENERIC],
  ['a flood', [429], 'Too many requests. Please try again later.'],
  ['another status', [500, { file_url: 'https://files/one', non_field_errors: ['Trace'] }], GENERIC],
  ['an answer without an address', [201, {}], GENERIC],
  ['no answer', undefined, GENERIC],
])('an upload fails with a text for the customer: %s', async (_name, answer, error) => {
  pretendServer(() => answer)
  expect(await uploadPrescriptionToS3(FILE)).toEqual({ prescriptionS3Url: null, error })
})

test('a file that can no longer be read fails like any upload', async () => {
  // Replaces the mock from beforeEach. The form can't be built, so the upload ends before any
  // request.
  jest.mocked(formFiles.append).mockRejectedValue(new Error('It is gone.'))
  expect((await uploadPrescriptionToS3(FILE)).error).toBe(GENERIC)
})
