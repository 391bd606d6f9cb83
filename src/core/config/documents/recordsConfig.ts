import { asBoolean, asRecord, type Read } from '@/core/readers'

/** iOS: the record viewer opens the file's own address instead of the web page around it. */
export const asRecordsConfig = asRecord({ enableNewFlow: asBoolean })

type RecordsConfig = Read<typeof asRecordsConfig>

export const recordsConfig: RecordsConfig = { enableNewFlow: false }
