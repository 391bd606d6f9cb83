import type { SmsCodeReader } from './smsCode.types'

/** A browser reads no SMS. */
export const smsCode: SmsCodeReader = { appHashes: async () => [], listen: () => () => undefined }
