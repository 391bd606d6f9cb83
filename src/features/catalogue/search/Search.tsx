/*
 * Lays out the search screen: header, field, result tabs and the bar below them. The field owns
 * the text and hands up only settled queries, which are passed on to the tabs. The tabs aren't
 * mounted before the first query arrives; an empty one counts, so they also appear before anything
 * is typed.
 */
import { useState } from 'react'
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { SearchHeader } from '@/features/catalogue/search/SearchHeader'
import { SearchQueryInput } from '@/features/catalogue/search/SearchQueryInput'
import { openingTabOf } from '@/features/catalogue/search/searchRouteParams'
import { SearchTabs } from '@/features/catalogue/search/SearchTabs'
import { SearchTestsCheckupsCta } from '@/features/catalogue/search/SearchTestsCheckupsCta'
import { Colors } from '@/ui/kit/colors'

export function Search({ route, navigation }: ScreenProps<'Search'>) {
  // Kept from the first render, so later changes of the route's parameters don't alter the opening
  // tab.
  const [activeTab] = useState(openingTabOf(route.params))
  // Missing until the field has cleared the last visit's results, which could switch the tabs.
  const [debouncedSearchTerm, setDebouncedSearchTerm] = useState<string>()
  return (
    <View style={styles.page}>
      <SearchHeader route={route} navigation={navigation} />
      <SearchQueryInput
        activeTab={activeTab}
        autoFocus={Boolean(route.params?.autoFocus)}
        onQuery={setDebouncedSearchTerm}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.results}>
        {debouncedSearchTerm !== undefined && (
          <SearchTabs route={route} activeTab={activeTab} debouncedSearchTerm={debouncedSearchTerm} />
        )}
      </KeyboardAvoidingView>
      <SearchTestsCheckupsCta />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  results: { flex: 1 },
})
