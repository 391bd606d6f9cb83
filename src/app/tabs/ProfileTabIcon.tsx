import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { FloatingBatch } from '@/app/tabs/FloatingBatch'
import { Gleam, PersonOnDisc } from '@/app/tabs/pictures/ProfileTab'
import { Turning } from '@/app/tabs/profileMotion'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'

/** A glowing disc with a person on it, and a badge that rises out of it now and then. */
export function ProfileTabIcon() {
  // The tabs stay mounted below other screens: nothing moves there.
  const isSeen = useIsFocused()
  return (
    <>
      {isSeen && <FloatingBatch />}
      <View style={styles.box}>
        <View style={styles.disc}>
          <Turning isTurning={isSeen} style={styles.gleam}>
            <Gleam />
          </Turning>
          <PersonOnDisc />
        </View>
      </View>
    </>
  )
}

const isIos = system.os === 'ios'

const styles = StyleSheet.create({
  box: {
    width: 80,
    height: 80,
    marginTop: isIos ? 13 : -5,
    paddingTop: isIos ? 8 : 14,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    alignItems: 'center',
  },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 60,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.orange10,
  },
  gleam: { position: 'absolute', left: -45, top: -45, borderRadius: 100 },
})
