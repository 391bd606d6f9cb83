import { asBoolean, asRecord, type Read } from '@/core/readers'

const asService = asRecord({ enable: asRecord({ ios: asBoolean, android: asBoolean }) })

export const asServicesConfig = asRecord({ appsFlyer: asService, cleverTap: asService })

export type ServicesConfig = Read<typeof asServicesConfig>

const onBothPhones = { enable: { ios: true, android: true } }

export const servicesConfig: ServicesConfig = { appsFlyer: onBothPhones, cleverTap: onBothPhones }
