/*
 * Joins app name, system and version once, when the module loads.
 */
import { settings } from '@/core/settings'
import { system } from '@/platform/device/system'

export const userAgent = `${settings.APP_NAME}/${system.os}/${settings.APP_VERSION}`
