import { random } from '@/platform/device/random'

/** Not among the texts: the journeys read those, too, and can't load the phone's own files. */
export const getUUID = (): string => random.uuid()
