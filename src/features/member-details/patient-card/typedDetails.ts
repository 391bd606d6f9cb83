import { useEffect, useEffectEvent, useState } from 'react'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { useAppDispatch, type AppThunk } from '@/core/store/state'
import { isShortened, plainTypedName } from '@/core/text'
import { NO_ERRORS, type CartPatient } from '@/features/cart/patients/newPatient'
import { selectPatientById } from '@/features/cart/patients/patientSelectors'
import { updatePatient } from '@/features/cart/patients/patientsSlice'
import { ONLY_ENGLISH_ALPHABETS_REGEX } from '@/features/member-details/memberRules'
import { keyboard } from '@/platform/device/input/keyboard/keyboard'

const OLDEST_AGE = 150

/** The typed text that a card shows until it is stored in the patient's record. */
type Typed = { name?: string; nameError?: string; age?: string; ageError?: string }

const openForms = new Set<() => Promise<unknown>>()

/**
 * Stores the typed text of all cards at once, since a press may come while the keyboard is still up. If a new age
 * releases the held slots, this resolves when they have left the cart.
 */
export const storeTypedDetails = () => Promise.all([...openForms].map(store => store()))

const asAge = (age: string | number) => (age === '' ? '' : Number(age))

const storeDetails =
  (id: string, typed: Typed): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const patient = selectPatientById(getState(), id)
    // In the meantime, the patient may have been taken out of the order. Then nothing is stored.
    if (!patient?.isOpen) return
    const name = typed.name === undefined ? patient.name : plainTypedName(typed.name)
    const age = asAge(typed.age ?? patient.age)
    const isAgeNew = age !== asAge(patient.age)
    if (!isAgeNew && name === patient.name) return
    const release = isAgeNew && dispatch(unLockSlotsAction())
    dispatch(updatePatient({ id, changes: { name, age, errors: NO_ERRORS } }))
    return release
  }

/** A card's name and age. Typing redraws only that card. The store gets the text when the keyboard hides. */
export function useTypedDetails(member: CartPatient) {
  const dispatch = useAppDispatch()
  const [typed, setTyped] = useState<Typed>()
  const name = typed?.name ?? member.name

  const store = useEffectEvent(async () => {
    setTyped(undefined)
    return typed && dispatch(storeDetails(member.id, typed))
  })
  useEffect(() => {
    const storeForm = () => store()
    openForms.add(storeForm)
    const stop = keyboard.onHide(() => void store())
    return () => {
      openForms.delete(storeForm)
      stop()
      // The customer may scroll the card away or leave the screen before the keyboard has hidden.
      void store()
    }
  }, [])

  const change = (changes: Typed) => setTyped(before => ({ ...before, ...changes }))
  return {
    name,
    nameError: typed?.nameError ?? member.errors.name,
    age: typed?.age ?? String(member.age),
    ageError: typed?.ageError ?? member.errors.age,
    typeName(text: string) {
      const isAccepted = !text.trim() || ONLY_ENGLISH_ALPHABETS_REGEX.test(plainTypedName(text).trim())
      if (isAccepted || isShortened(name, text)) change({ name: text, nameError: '' })
      else change({ name: name.trim(), nameError: 'Only english alphabets are allowed' })
    },
    typeAge(text: string) {
      const isAge = text === '' || (/\d/.test(text) && Number(text) <= OLDEST_AGE)
      change(isAge ? { age: text, ageError: '' } : { age: undefined })
    },
  }
}
