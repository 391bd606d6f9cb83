/*
 * Gathers the app's own link scheme and its store links.
 */
import { settings } from '@/core/settings'

export const URL_SCHEME = 'ruvezidovazur://'
export const { ANDROID_PLAY_STORE_LINK, IOS_APP_STORE_LINK } = settings
