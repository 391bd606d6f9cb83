/*
 * Lays out the button components in rows for the gallery, so that their looks and states can be
 * compared. Where several types or components take the same props, one block of examples is mapped
 * over them. There is no state: loading and disabled are fixed props. A press leads to a message
 * on the "Upload a report" and "Delete" buttons, and the submit buttons get a handler that does
 * nothing.
 */
import { View } from 'react-native'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { AnimatedSubmitButton } from '@/ui/buttons/AnimatedSubmitButton'
import { AppButton } from '@/ui/buttons/AppButton'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { GradientSubmitButton } from '@/ui/buttons/GradientSubmitButton'
import { PressableCustomButton } from '@/ui/buttons/PressableCustomButton'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Row } from '@/ui/gallery/basics/Row'
import { Colors } from '@/ui/kit/colors'
import { ChevronDown, Pin } from '@/ui/pictures/signs'

const doNothing = () => undefined
/**
 * The const assertion keeps the four literal names, so that each can be used as a key of
 * ICON_COLORS. As plain strings they could not.
 */
const types = ['primary', 'secondary', 'tertiary', 'ghost'] as const
/**
 * The pin is handed to the button as a finished element with its colour already set, so each type
 * needs an entry here. A type added to the list above must be added here too.
 */
const ICON_COLORS = {
  primary: Colors.white,
  secondary: Colors.orange100,
  tertiary: Colors.slate,
  ghost: Colors.green100,
}
/**
 * Shows what a small button does with a label that may not fit.
 */
const LONG = 'Save this address and go on to choose a slot'

/**
 * Each type gets one row, with its five buttons in the order that the row's name lists. The fading
 * of the disabled button comes from the View around it, at half opacity, and not from a prop. The
 * last row sets a frame of 240 by 48 points, against which the fluid button can be judged.
 */
export const AppButtons = () => (
  <>
    {types.map(type => (
      <Row key={type} name={`${type}: large, medium, loading, disabled, long`} style={{ gap: 14 }}>
        <AppButton type={type} size="large" label="Choose a slot" />
        <AppButton
          type={type}
          size="medium"
          label="Near you"
          leftIcon={<Pin size={16} color={ICON_COLORS[type]} />}
        />
        <AppButton type={type} isLoading label="Choose a slot" />
        <View style={{ opacity: 0.5 }}>
          <AppButton type={type} disabled label="Choose a slot" />
        </View>
        <AppButton type={type} size="small" label={LONG} />
      </Row>
    ))}
    <Row name="without a type" style={{ gap: 14 }}>
      <AppButton label="Continue" />
      <AppButton isLoading label="Continue" />
    </Row>
    <Row name="fluid, label and icon pushed apart" style={{ height: 48, width: 240 }}>
      <AppButton
        type="secondary"
        fluid
        stretch
        label="Sort by price"
        rightIcon={<ChevronDown size={18} color={Colors.orange100} />}
      />
    </Row>
  </>
)

/**
 * Each SubmitButton has a row of its own with a height of 52 points. The gradient buttons and
 * those with an arrow share a row, with a gap and no set height.
 */
export const SubmitButtons = () => (
  <>
    <Row name="submit" style={{ height: 52 }}>
      <SubmitButton buttonText="Update" onSubmit={doNothing} />
    </Row>
    <Row name="submit: loading" style={{ height: 52 }}>
      <SubmitButton buttonText="Update" onSubmit={doNothing} isLoading />
    </Row>
    <Row name="submit: secondary" style={{ height: 52 }}>
      <SubmitButton buttonText="Not now" onSubmit={doNothing} isSecondary />
    </Row>
    <Row name="submit: secondary, loading" style={{ height: 52 }}>
      <SubmitButton buttonText="Not now" onSubmit={doNothing} isSecondary isLoading />
    </Row>
    <Row name="submit: disabled" style={{ height: 52 }}>
      <SubmitButton buttonText="Update" onSubmit={doNothing} disabled />
    </Row>
    <Row name="gradient, loading" style={{ gap: 14 }}>
      <GradientSubmitButton buttonText="Continue" onSubmit={doNothing} />
      <GradientSubmitButton buttonText="Continue" onSubmit={doNothing} isLoading />
    </Row>
    <Row name="with an arrow: ready, loading, disabled, long" style={{ gap: 14 }}>
      <AnimatedSubmitButton label="Add New Address" />
      <AnimatedSubmitButton label="Add New Address" isLoading />
      <AnimatedSubmitButton label="Save Address" disabled />
      <AnimatedSubmitButton label="Save Address and Proceed" />
    </Row>
  </>
)

/**
 * Both components accept the same props, so one block serves them both. The index is good enough
 * as a key because the array never changes its order. It also chooses the row's name: 0 counts as
 * false and gives the list of looks, 1 gives "the same, for sheets".
 */
export const CustomButtons = () => (
  <>
    {[CustomButton, PressableCustomButton].map((Button, index) => (
      <Row
        key={index}
        name={index ? 'the same, for sheets' : 'dark, danger, primary, plain'}
        style={{ gap: 12 }}
      >
        <Button secondary label="Upload a report" onPress={() => toastAlertMessage('Upload a report')} />
        <Button danger label="Delete" onPress={() => toastAlertMessage('Delete')} />
        <Button primary label="Download" />
        <Button label="Cancel" />
        <Button primary fullWidth disabled label="Download" />
        <Button primary fullWidth isLoading label="Download" />
      </Row>
    ))}
  </>
)
