/*
 * Shows a success animation with a title and up to two lines of text, then tells the caller once
 * the animation has ended and a reading pause has passed.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { successAnimation } from '@/ui/animations/successAnimation'
import { PageMessage } from '@/ui/basics/PageMessage'

type SuccessViewProps = {
  header?: string
  text1: string
  text2: string
  /** Called after the customer has had time to read. */
  onAnimationFinish?: () => void
}

const READING_MS = 1_500

export function SuccessView({
  header = 'Request placed',
  text1,
  text2,
  onAnimationFinish,
}: SuccessViewProps) {
  // A failed animation counts as played too, so the caller isn't left waiting for it.
  const [hasPlayed, setPlayed] = useState(false)
  // Calls the newest callback without being a dependency, so a parent that renders again doesn't
  // restart the 1.5 seconds.
  const finish = useEffectEvent(() => onAnimationFinish?.())
  useEffect(() => {
    if (!hasPlayed) return
    const timer = setTimeout(finish, READING_MS)
    return () => clearTimeout(timer)
  }, [hasPlayed])

  return (
    <PageMessage
      role="status"
      picture={
        <AnimationPlayer
          document={successAnimation}
          style={styles.animation}
          onFinish={() => setPlayed(true)}
          onFailure={() => setPlayed(true)}
        />
      }
      title={header}
      text={[text1, text2].filter(Boolean).join('\n')}
    />
  )
}

const styles = StyleSheet.create({ animation: { width: 120, height: 120 } })
