import type { ReactNode } from 'react'
import { BlankScreen } from '@/app/BlankScreen'
import { lazyComponent } from '@/app/lazyComponent'
import type { RootStackNavigator } from '@/app/routes/rootStack'

export const UpdateApp = lazyComponent(async () => (await import('@/app/UpdateApp')).UpdateApp, BlankScreen)

export const UpdateAppRoutes = (
  Stack: RootStackNavigator,
  onSkipUpdate: () => void,
  link: string,
  img: ReactNode,
) => (
  <Stack.Screen name="UpdateApp">
    {() => <UpdateApp onSkipUpdate={onSkipUpdate} link={link} img={img} />}
  </Stack.Screen>
)
