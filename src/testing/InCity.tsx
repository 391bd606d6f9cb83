import { use, type ComponentProps, type ReactNode } from 'react'
import { LocationContext } from '@/core/location/LocationContext'

type InCityProps = Partial<ComponentProps<typeof LocationContext>['value']> & { children: ReactNode }

/** Draws its children for the default city, or for whatever other place a test gives. */
export const InCity = ({ children, ...location }: InCityProps) => (
  <LocationContext value={{ ...use(LocationContext), ...location }}>{children}</LocationContext>
)
