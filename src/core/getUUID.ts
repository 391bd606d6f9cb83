import { random } from '@/platform/device/random'

/** Not in `text.ts`: the journeys load that file, too, and can't load phone modules. */
export const getUUID = (): string => random.uuid()
