/*
 * Puts a header above a scrolling column of title, fields and "Save" button. It keeps no state:
 * the caller supplies the fields, handles saving and says when it is under way.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Header } from '@/ui/forms/Header'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type RecordFormProps = {
  title: string
  /** At the right end of the header. */
  headerElement?: ReactNode
  isSaving: boolean
  onSave: () => void
  children: ReactNode
}

/** The frame of the forms for one record. */
export function RecordForm({ title, headerElement, isSaving, onSave, children }: RecordFormProps) {
  // The bottom inset is added to the normal gap, so the button at the end can be scrolled clear of
  // the screen's edge.
  const paddingBottom = useEdgeInset('bottom') + V(24)
  return (
    <View style={styles.page}>
      <Header element={headerElement} />
      <ScrollView contentContainerStyle={[styles.form, { paddingBottom }]}>
        <Heading style={styles.title}>{title}</Heading>
        {children}
        <SubmitButton buttonText="Save" isLoading={isSaving} onSubmit={onSave} buttonStyle={styles.save} />
      </ScrollView>
    </View>
  )
}

/**
 * The save button's fixed height is lifted in favour of a minimum of 52, so it can grow with
 * larger text.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  form: { flexGrow: 1, paddingHorizontal: H(24) },
  title: { marginBottom: V(20), fontSize: H(22), lineHeight: H(30) },
  save: { height: 'auto', minHeight: 52, marginTop: V(40) },
})
