import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAssistedPurchaseConfig } from '@/features/assisted-purchase/useAssistedPurchaseConfig'
import { CantFindResultsComponent } from '@/features/catalogue/results/CantFindResultsComponent'
import { NoResultFound } from '@/features/catalogue/results/NoResultFound'

/** Shown in a tab without results: help with ordering if that is offered, or else the chat with support. */
export function CantFindTests({ searchTerm, pageType }: { searchTerm: string; pageType: string }) {
  const { isAssistedPurchaseEnabled } = useAssistedPurchaseConfig()
  const { currentLocation } = useLocationInfo()
  if (!isAssistedPurchaseEnabled)
    return <CantFindResultsComponent searchTerm={searchTerm} currentLocation={currentLocation} />
  const cityCode = currentLocation?.city_code ?? DEFAULT_CITY_CODE
  return <NoResultFound searchTerm={searchTerm} pageType={pageType} selectedCityCode={cityCode} />
}
