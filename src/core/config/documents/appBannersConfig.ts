import { picture } from '@/core/config/addresses'
import type { MediaName } from '@/core/config/media'

export type AppBanner = {
  url: string
  user_persona: string[]
  redirection_url: string
  cities: string[]
  url_params: { package_id: string[]; test_id: string[] }
  is_live: boolean
}

export type AppBannersConfig = { enable: boolean; bannerDetails: AppBanner[] }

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
