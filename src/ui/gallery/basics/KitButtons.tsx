/*
 * Shows the buttons of the component kit by type, while loading, and with a slide animation. Only
 * the animated button depends on state; the others have fixed props.
 */
import { useState } from 'react'
import { Row } from '@/ui/gallery/basics/Row'
import { KitAppButton } from '@/ui/kit/KitAppButton'

export function KitButtons() {
  // Each press turns this over, so the first press passes true as playAnimation and the second
  // passes false again.
  const [isPlaying, setPlaying] = useState(false)
  return (
    <>
      <Row name="primary, secondary, tertiary, ghost" style={{ gap: 14 }}>
        <KitAppButton type="primary" size="large" label="View Details" />
        <KitAppButton type="secondary" size="extraSmall" label="Track order" />
        <KitAppButton type="tertiary" size="medium" label="Reschedule" />
        <KitAppButton type="ghost" size="medium" label="Help" />
      </Row>
      <Row name="loading" style={{ gap: 14 }}>
        <KitAppButton type="primary" isLoading label="Update" />
        <KitAppButton type="secondary" isLoading label="Update" />
      </Row>
      <Row name="press it: a strip of light">
        <KitAppButton
          type="primary"
          label="View report"
          enableSlideAnimation
          playAnimation={isPlaying}
          onPress={() => setPlaying(!isPlaying)}
        />
      </Row>
    </>
  )
}
