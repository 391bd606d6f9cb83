import { useAppSelector } from '@/core/store/state'
import { useCatalogueSearch } from '@/features/catalogue/results/useCatalogueSearch'
import { PageFailed } from '@/ui/failures/PageFailed'

/** Stands in place of the results when the search failed. */
export function SearchFailed() {
  const query = useAppSelector(({ search }) => search.query ?? '')
  const { searchCatalogue } = useCatalogueSearch()
  return <PageFailed onRetry={() => void searchCatalogue(query)} />
}
