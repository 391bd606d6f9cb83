import { NavigationContainer } from '@react-navigation/native'
import { ScrollView, Text, View } from 'react-native'
import { basics } from '@/ui/gallery/basics'
import { shells } from '@/ui/gallery/shells'

/** Every component of the kit in every state, on one page, for whoever works on it. */
export function Gallery() {
  return (
    <NavigationContainer>
      <ScrollView>
        {[...basics, ...shells].map(({ title, Example }) => (
          <View key={title} testID={title}>
            <Text>{title}</Text>
            <Example />
          </View>
        ))}
      </ScrollView>
    </NavigationContainer>
  )
}
