import { use, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { FormFaults } from '@/ui/forms/formFaults'

type FormSubmitProps = { buttonText: string; isLoading: boolean; onSubmit: () => void }

/** The button that ends a `FormScreen`. A press brings the first field with an error into view. */
export function FormSubmit({ buttonText, isLoading, onSubmit }: FormSubmitProps) {
  const faults = use(FormFaults)
  const [presses, setPresses] = useState(0)
  const showFirst = useEffectEvent(() => faults?.showFirst())
  useEffect(() => {
    if (!isLoading) showFirst()
  }, [isLoading, presses])

  function submit() {
    onSubmit()
    setPresses(count => count + 1)
  }
  return (
    <SubmitButton
      buttonText={buttonText}
      isLoading={isLoading}
      onSubmit={submit}
      buttonStyle={formSubmitLook.button}
      textStyle={formSubmitLook.text}
    />
  )
}

/** The same look, for a form that ends in a button of its own. */
export const formSubmitLook = StyleSheet.create({ button: { height: 52 }, text: { fontSize: 16 } })
