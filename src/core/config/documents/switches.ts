import { asBoolean, asRecord, type Read } from '@/core/readers'

export const asSwitch = asRecord({ enable: asBoolean })

type Switch = Read<typeof asSwitch>

export const ON: Switch = { enable: true }
export const OFF: Switch = { enable: false }
