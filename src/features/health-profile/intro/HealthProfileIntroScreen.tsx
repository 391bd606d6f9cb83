import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent } from 'react'
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { StorageKeys } from '@/core/store/storageKeys'
import { useRelations } from '@/core/user/useRelations'
import { selectFamily } from '@/core/user/userSlice'
import { Gear } from '@/features/health-profile/intro/pictures/Gear'
import { HealthEmblem } from '@/features/health-profile/intro/pictures/HealthEmblem'
import { Horizon } from '@/features/health-profile/intro/pictures/Horizon'
import { CIRCLE, LEFT, ProfileItem } from '@/features/health-profile/intro/ProfileItem'
import { useOwnEntry } from '@/features/health-profile/intro/useOwnEntry'
import { Portrait } from '@/features/health-profile/Portrait'
import { slowStore } from '@/platform/storage/slowStore'
import { listScroller } from '@/platform/views/lists/listScroller'
import { BarOverList } from '@/ui/bars/BarOverList'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { BasePressable } from '@/ui/basics/BasePressable'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft, Plus } from '@/ui/pictures/signs'
import { SafeArea } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

const ROWS_AT_ONCE = 100

/** The tab "Profile" shows the whole family. Each member leads to their `HealthProfilePage`. */
export function HealthProfileIntroScreen({ navigation }: ScreenProps<'HealthProfileIntroScreen'>) {
  const { missing } = useRelations()
  const family = useAppSelector(selectFamily)
  const openPage = (customer: CustomerRelation) =>
    navigation.navigate(RouteNames.HEALTH_PROFILE_PAGE, { customer })
  const openOwnPage = useOwnEntry(openPage)
  const { height } = useWindowDimensions()
  useDarkScreen()

  const open = useEffectEvent(() => {
    sendToAllServices(EventNames.membersPageLoaded)
    markVisit().catch(() => undefined)
  })
  useEffect(() => open(), [])

  function openMember(member: CustomerRelation) {
    const { id: memberId, name, relationship: memberRelationship } = member
    sendToAllServices(EventNames.existingMemberClicked, { name, memberRelationship, memberId })
    if (memberRelationship === 'self') openOwnPage()
    else openPage(member)
  }

  function addMember() {
    sendToAllServices(EventNames.addMemberClicked)
    navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, {
      from: RouteNames.HEALTH_PROFILE_INTRO_SCREEN,
    })
  }

  return (
    <SafeArea edges={['top']} style={styles.screen}>
      <View style={[styles.horizon, { height: height * 0.45 }]}>
        <Horizon />
      </View>
      <View style={styles.content}>
        <BarOverList>
          <View style={styles.corners}>
            <BasePressable
              accessibilityLabel="Back"
              hitSlop={10}
              onPress={navigation.goBack}
              customStyle={styles.corner}
            >
              <ChevronLeft size={30} color={Colors.white} />
            </BasePressable>
            <BasePressable
              accessibilityLabel="Settings"
              hitSlop={10}
              onPress={() => navigation.navigate(RouteNames.HEALTH_PRFOILE_SETTINGS_SCREEN)}
              customStyle={styles.corner}
            >
              <Gear size={24} color={Colors.white} />
            </BasePressable>
          </View>
        </BarOverList>
        <FlatList
          data={family}
          keyExtractor={({ id }) => String(id)}
          initialNumToRender={ROWS_AT_ONCE}
          showsVerticalScrollIndicator={false}
          {...listScroller}
          ListHeaderComponent={<IntroHeader />}
          renderItem={({ item }) => (
            <ProfileItem
              name={item.name}
              picture={<Portrait member={item} image={item.image} size={CIRCLE} />}
              onPress={() => openMember(item)}
            />
          )}
          ListEmptyComponent={
            missing && (
              <View style={styles.missing}>
                <NotLoaded what="family" {...missing} />
              </View>
            )
          }
          ListFooterComponent={
            <ProfileItem
              name="Add Member"
              picture={
                <View style={styles.plus}>
                  <Plus size={34} color={Colors.white} />
                </View>
              }
              onPress={addMember}
            />
          }
          contentContainerStyle={styles.rows}
        />
        <LinearGradient colors={[Colors.grey160, withOpacity(Colors.grey160, 0)]} style={styles.fade} />
      </View>
    </SafeArea>
  )
}

const IntroHeader = () => (
  <View style={[styles.header, { width: useWindowDimensions().width }]}>
    <View style={styles.emblem}>
      <HealthEmblem />
    </View>
    <Text accessibilityRole="header" style={styles.title}>
      Health Profile
    </Text>
    <Text style={styles.line}>Take control of your family’s health</Text>
  </View>
)

async function markVisit() {
  const key = StorageKeys.HAS_VISITED_HEALTH_PROFILE_INTRO
  if ((await slowStore.getText(key)) !== 'true') await slowStore.setText(key, 'true')
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey160 },
  horizon: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  content: { flex: 1 },
  rows: { gap: 24, paddingLeft: LEFT, paddingBottom: 60 },
  // The emblem reaches above the header. The texts stand at the header's lower edge.
  header: { minHeight: 176, marginLeft: -LEFT, alignItems: 'center' },
  emblem: { position: 'absolute', top: -90 },
  title: {
    marginTop: 116,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: 24,
    lineHeight: 32,
    color: Colors.white,
  },
  line: {
    marginTop: 4,
    marginHorizontal: 20,
    fontFamily: Fonts.manropeMedium,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: Colors.grey60,
  },
  missing: { marginLeft: -LEFT, paddingHorizontal: 20 },
  plus: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.grey120,
    borderRadius: CIRCLE / 2,
    backgroundColor: Colors.grey140,
  },
  // Rows fade when they pass under this strip.
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 24, pointerEvents: 'none' },
  corners: { flexDirection: 'row', justifyContent: 'space-between', padding: 14, pointerEvents: 'box-none' },
  // The button's ground is visible only while a row passes behind it.
  corner: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: withOpacity(Colors.grey160, 0.85),
  },
})
