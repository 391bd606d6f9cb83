import { useAppSelector } from '@/core/store/state'
import { useCatalogueSearch } from '@/features/catalogue/results/useCatalogueSearch'
import { PageFailed } from '@/ui/failures/PageFailed'

/** In place of the results. Nobody knows yet whether there are any. */
export function SearchFailed() {
  const query = useAppSelector(({ search }) => search.query ?? '')
  const { searchCatalogue } = useCatalogueSearch()
  return <PageFailed onRetry={() => void searchCatalogue(query)} />
}
