/*
 * Defines the shape of the app banners document and its built-in content. The types are derived
 * from the readers, so the compiler holds the built-in banners to the same shape that a delivered
 * document is read with.
 */
import { picture } from '@/core/config/addresses'
import { type MediaName } from '@/core/config/media'
import { asBoolean, asList, asRecord, asText, type Read } from '@/core/readers'

// No screen reads this document: Home's banners are sections of its page, in `pages/marketingBanners.ts`.

const asAppBanner = asRecord({
  url: asText,
  user_persona: asList(asText),
  redirection_url: asText,
  cities: asList(asText),
  url_params: asRecord({ package_id: asList(asText), test_id: asList(asText) }),
  is_live: asBoolean,
})

export const asAppBannersConfig = asRecord({ enable: asBoolean, bannerDetails: asList(asAppBanner) })

type AppBanner = Read<typeof asAppBanner>
type AppBannersConfig = Read<typeof asAppBannersConfig>

/**
 * The banners differ only in checkup and picture. `checkupBanner('1002', 'appBanner1002')` gives
 * `package_id: ['1002']`, an empty `test_id` and that picture's full address on the media host.
 */
const checkupBanner = (checkupId: string, image: MediaName): AppBanner => ({
  url: picture(image),
  user_persona: ['NEW_USER', 'OLD_USER'],
  redirection_url: 'ProductPage',
  cities: ['BLR', 'DEL', 'NOA', 'NDM', 'GRL', 'HYD', 'MUM', 'MVS'],
  url_params: { package_id: [checkupId], test_id: [] },
  is_live: true,
})

export const appBannersConfig: AppBannersConfig = {
  enable: true,
  bannerDetails: [
    checkupBanner('1002', 'appBanner1002'),
    checkupBanner('1005', 'appBanner1005'),
    checkupBanner('1026', 'appBanner1026'),
    checkupBanner('1008', 'appBanner1008'),
    checkupBanner('1032', 'appBanner1032'),
  ],
}
