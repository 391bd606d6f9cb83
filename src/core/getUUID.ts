import { random } from '@/platform/device/random'

/** Apart from `text.ts`, which the journeys load too: they can't load phone modules. */
export const getUUID = (): string => random.uuid()
