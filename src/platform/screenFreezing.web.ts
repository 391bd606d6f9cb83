import type { ScreenFreezing } from './screenFreezing.types'

export const screenFreezing: ScreenFreezing = { switchOn: () => undefined }
