/** To spread into every animation that moves, turns or fades only: phones run those beside the script. */
export type NativeDriver = { useNativeDriver: boolean; isInteraction?: boolean }
