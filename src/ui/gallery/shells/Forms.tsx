/*
 * Puts the form header and the date, single, double and multiple selectors on one page with
 * working state. Each selector is controlled: it gets its value from here, reports a choice
 * through its callback, and shows the text that renderValue builds from the same state. The last
 * selector is disabled, has no values to offer, and answers a press with a message instead.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { DateSelector } from '@/ui/forms/DateSelector'
import { DualValueSelector } from '@/ui/forms/DualValueSelector'
import { Header } from '@/ui/forms/Header'
import { MultiSelector } from '@/ui/forms/MultiSelector'
import { labelOf, type SelectorValue } from '@/ui/forms/selectorValues'
import { SingleSelector } from '@/ui/forms/SingleSelector'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Tick } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/**
 * Runs from 30 kg (index 0) to 149 kg (index 119).
 */
const WEIGHTS = Array.from({ length: 120 }, (_, index) => `${index + 30} kg`)
const FEET = [3, 4, 5, 6, 7]
const INCHES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
/**
 * The entry None is a choice like the others for toggle; the None shown for an empty selection
 * comes from renderValue.
 */
const DISEASES = ['Diabetes', 'High blood pressure', 'Thyroid disorder', 'Asthma', 'Heart disease', 'None']

export function Forms() {
  const [birth, setBirth] = useState({ date: '', month: '', year: '' })
  // Has to be spelled exactly like an entry of WEIGHTS, unit included, to name one of them.
  const [weight, setWeight] = useState<SelectorValue>('72 kg')
  // A choice may bring just one of the two parts, so onSelect merges it into the previous height:
  // 5 and 7 with a part of value2 9 gives 5 feet 9 inches. Without the merge the other part would
  // be lost.
  const [height, setHeight] = useState({ value1: 5, value2: 7 })
  const [diseases, setDiseases] = useState<SelectorValue[]>(['Asthma'])
  // Adds a disease that is missing and removes one that is present: from Asthma, choosing Diabetes
  // gives Asthma and Diabetes, and choosing Asthma again leaves Diabetes. New choices go to the
  // end, so the text follows the order of choosing. The updater form works on the latest list even
  // when two presses fall into one render.
  const toggle = (disease: SelectorValue) =>
    setDiseases(chosen =>
      chosen.includes(disease) ? chosen.filter(other => other !== disease) : [...chosen, disease],
    )
  return (
    <View>
      <Header
        onPressBack={() => toastAlertMessage('Back')}
        title={<Text style={styles.title}>Family member</Text>}
        element={<Text style={styles.edit}>Edit</Text>}
      />
      <View style={styles.form}>
        <DateSelector date={birth} updateDate={setBirth} />
        <SingleSelector
          titleText="Weight"
          selectableValues={WEIGHTS}
          selectedValue={weight}
          onSelect={setWeight}
          renderValue={() => <Text>{labelOf(weight)}</Text>}
        />
        <DualValueSelector
          titleText="Height"
          selectableValues={{ values1: FEET, values2: INCHES }}
          selectedValue={height}
          onSelect={part => setHeight(before => ({ ...before, ...part }) as typeof before)}
          renderValue={() => <Text>{`${height.value1} feet ${height.value2} inches`}</Text>}
        />
        <MultiSelector
          titleText="Chronic diseases"
          selectableValues={DISEASES}
          selectedValues={diseases}
          onSelect={toggle}
          selectedItemIcon={<Tick size={20} color={Colors.green100} />}
          defaultItemIcon={<View style={styles.unchecked} />}
          renderValue={() => <Text style={styles.value}>{diseases.map(labelOf).join(', ') || 'None'}</Text>}
        />
        <SingleSelector
          isDisabled
          onDisabledPress={() => toastAlertMessage('Choose a member first')}
          selectableValues={[]}
          onSelect={setWeight}
          renderValue={() => <Text>Relationship</Text>}
        />
      </View>
    </View>
  )
}

/**
 * React Native doesn't shrink items by default, so value needs flexShrink to let a long list of
 * diseases wrap within its row.
 */
const styles = StyleSheet.create({
  title: { fontFamily: Fonts.montserratSemiBold, fontSize: 18 },
  edit: { marginRight: 20, fontFamily: Fonts.montserratSemiBold, color: Colors.green100 },
  form: { paddingHorizontal: 20, paddingBottom: 12 },
  value: { flexShrink: 1, paddingRight: 12 },
  unchecked: { width: 18, height: 18, borderWidth: 1.5, borderColor: Colors.grey40, borderRadius: 4 },
})
