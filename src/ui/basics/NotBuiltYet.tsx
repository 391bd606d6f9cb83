import type { ReactNode } from 'react'
import { PageMessage } from '@/ui/basics/PageMessage'
import { UnderConstruction } from '@/ui/pictures/UnderConstruction'

/** Says honestly that a page is still to come. */
export const NotBuiltYet = ({ name, children }: { name: string; children?: ReactNode }) => (
  <PageMessage
    picture={<UnderConstruction width={200} height={160} />}
    title={name}
    text="This page is still being built."
  >
    {children}
  </PageMessage>
)
