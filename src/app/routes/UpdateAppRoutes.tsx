import type { ReactNode } from 'react'
import { loadedAhead } from '@/app/routes/lazyScreens'
import type { RootStackNavigator } from '@/app/routes/rootStack'

export const UpdateApp = loadedAhead(async () => (await import('@/app/screens/UpdateApp')).UpdateApp)

export const UpdateAppRoutes = (
  Stack: RootStackNavigator,
  onSkipUpdate: () => void,
  link: string,
  img: ReactNode,
) => {
  'use no memo'
  return (
    <Stack.Screen name="UpdateApp">
      {() => <UpdateApp onSkipUpdate={onSkipUpdate} link={link} img={img} />}
    </Stack.Screen>
  )
}
