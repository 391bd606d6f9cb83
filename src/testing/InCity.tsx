import { use, type ComponentProps, type ReactNode } from 'react'
import { LocationContext } from '@/core/location/LocationContext'

type InCityProps = Partial<ComponentProps<typeof LocationContext>['value']> & { children: ReactNode }

/** Puts what it holds into the default city, or wherever else a test wants it. */
export const InCity = ({ children, ...location }: InCityProps) => (
  <LocationContext value={{ ...use(LocationContext), ...location }}>{children}</LocationContext>
)
