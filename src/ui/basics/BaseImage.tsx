import { Image, type ImageProps } from 'expo-image'
import { useState, useSyncExternalStore, type ReactNode } from 'react'
import { StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native'
import { connectionReturns } from '@/core/http/connectionReturns'

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const

export type BaseImageProps = Pick<ImageProps, 'priority' | 'testID'> & {
  /** An address, or a file of the app. A picture without one has failed. */
  source?: { uri?: string | null } | number
  /** The style of the box. It must give the size, since the picture has none. It may have a `tintColor`. */
  customStyle?: StyleProp<ImageStyle>
  resizeMode?: keyof typeof FITS
  /** When the picture is cut, its right side stays in sight, not its middle. */
  keepsRightSide?: boolean
  /** For a picture that can be enlarged: phones otherwise keep only as many pixels as the box has. */
  keepsDetail?: boolean
  /** Without it a screen reader passes the picture over. */
  accessibilityLabel?: string
  /** Stands in the box until the picture has come. */
  placeholder?: ReactNode
  /** Stands in the box when the picture fails; the placeholder, unless given. Without either the box stays empty. */
  fallback?: ReactNode
}

/** The one place where picture files are drawn. React Native's own image shows no SVG on a phone. */
export function BaseImage(props: BaseImageProps) {
  const { source, customStyle, resizeMode = 'cover', accessibilityLabel, priority, testID } = props
  const { placeholder, fallback = placeholder, keepsDetail = false, keepsRightSide } = props
  const file = typeof source === 'number' ? source : source?.uri
  const { stage, setStage, attempt } = useStage(file)
  const { tintColor, ...box } = StyleSheet.flatten(customStyle) ?? {}
  const hasFailed = !file || stage === 'failed'
  // The box has the label. A browser would replace a label on the picture.
  const label =
    accessibilityLabel &&
    !hasFailed &&
    ({ accessible: true, role: 'img', 'aria-label': accessibilityLabel } as const)
  return (
    <View testID={testID} style={[styles.box, box]} {...label}>
      {hasFailed ? fallback : stage === 'loading' && placeholder}
      {!hasFailed && (
        <Image
          // A phone asks for the same file again only in a new view.
          key={attempt}
          source={file}
          // A list reuses its rows. The row must not show the last row's picture while it loads.
          recyclingKey={String(file)}
          cachePolicy="memory-disk"
          priority={priority}
          allowDownscaling={!keepsDetail}
          contentFit={FITS[resizeMode]}
          contentPosition={keepsRightSide ? 'right' : undefined}
          tintColor={tintColor as string | undefined}
          accessibilityLabel=""
          draggable={false}
          onLoad={() => setStage('shown')}
          onError={() => setStage('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  )
}

/**
 * The picture's state. The file is loaded again when it changes. After a failure it is loaded again when the connection
 * returns.
 */
function useStage(file: unknown) {
  const returns = useSyncExternalStore(connectionReturns.subscribe, connectionReturns.current)
  const [stage, setStage] = useState<'loading' | 'shown' | 'failed'>('loading')
  const [begun, setBegun] = useState({ file, returns })
  if (file !== begun.file || (stage === 'failed' && returns !== begun.returns)) {
    setBegun({ file, returns })
    setStage('loading')
  }
  return { stage, setStage, attempt: begun.returns }
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
