import type { HealthRecord, Upload } from '../health/healthFile'
import { drawSampleFile } from '../health/sampleFiles'
import { isSigned } from '../health/uploads'
import { Reply, type Route } from '../server/exchange'
import type { CompanyState } from '../state'
import { forbidden, notFound } from './shell'

const uploadsOf = (record: HealthRecord): Upload[] => {
  if ('files' in record) return record.files
  return 'photos' in record ? record.photos : []
}

/** The files that customers have uploaded, byte for byte, for callers who have the signed address. */
export function uploadedFileRoutes(state: CompanyState): Route[] {
  const findUpload = (key: string) =>
    Object.values(state.books.customers)
      .flatMap(({ photo, health }) => [photo ?? [], health.records.flatMap(uploadsOf)].flat())
      .find(upload => upload.key === key)

  return [
    {
      host: 'WEB',
      method: 'GET',
      path: '/files/uploads/:',
      respond({ query }, key = '') {
        if (!isSigned(state, key, new URLSearchParams(query).get('signature'))) return forbidden()
        const upload = findUpload(key)
        const body = upload?.sample ? drawSampleFile(upload.sample) : state.files.find(key)
        if (!upload || !body) return notFound()
        // Keeps browsers from taking the file for another kind, and from running scripts in it.
        const headers = { 'x-content-type-options': 'nosniff', 'content-security-policy': 'sandbox' }
        return new Reply({ status: 200, type: upload.type, body, headers })
      },
    },
  ]
}
