import type { MediaName } from '@/core/config/media'
import { MEDIA } from '@/core/config/media'
import { settings } from '@/core/settings'

export const picture = (name: MediaName): string => settings.MEDIA_HOST + MEDIA[name]

/** A page of the company's web site. */
export const webPage = (path: string): string => settings.WEB + path
