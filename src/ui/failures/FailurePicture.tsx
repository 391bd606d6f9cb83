import { View } from 'react-native'
import { lazyComponent } from '@/ui/loading/lazyComponent'

const PatchedPage = lazyComponent(async () => (await import('@/ui/pictures/PatchedPage')).PatchedPage)

/** The drawing beside a failure's words. It is loaded when it is first needed, and its room is kept free until then. */
export function FailurePicture({ width }: { width: number }) {
  const size = { width, height: width * 0.8 }
  return (
    <View style={size}>
      <PatchedPage {...size} />
    </View>
  )
}
