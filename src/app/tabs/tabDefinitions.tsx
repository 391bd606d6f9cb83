import type { NavigatorScreenParams } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { MIXPANEL_EVENTS_CONSTANTS } from '@/analytics/mixpanelEvents'
import {
  CheckupsCategoryPage,
  HealthProfileRecordView,
  HomePage,
  Profile,
  TestsCategoryPage,
  WebViewLocal,
} from '@/app/routes/sharedScreens'
import {
  CheckupsTab,
  HomeTab,
  PhcTab,
  RecordsTab,
  TestsTab,
  type TabPictureProps,
} from '@/app/tabs/pictures/tabPictures'
import { ProfileTabIcon } from '@/app/tabs/ProfileTabIcon'
import type { TabId } from '@/core/config/documents/navigationConfig'
import { RouteNames, type RouteName } from '@/core/navigation/routeNames'

/** The parameters of each tab. */
export type TabParams = {
  /** `clearStack`: the back button leaves the app. */
  Home: { clearStack?: boolean } | undefined
  Checkups: object | undefined
  Tests: object | undefined
  Records: object | undefined
  Profile: object | undefined
  PHC: undefined
}

declare module '@/core/navigation/routes' {
  interface Routes {
    /** With `screen` the container shows that tab. */
    HomeContainer: NavigatorScreenParams<TabParams> | undefined
  }
}

type TabScreenProps = { params?: object; phcUrl?: string }

/** The document `navigationConfig` decides which tabs are shown, and in which order. */
export type TabDefinition = {
  name: keyof TabParams
  Screen: ComponentType<TabScreenProps>
  Picture: ComponentType<TabPictureProps>
  /** Sent to product analytics when the tab is pressed, and each time it comes to the front. */
  event: string
  /** The tab's button opens this screen above the tabs and sends this event, instead of choosing the tab. */
  opens?: { screen: RouteName; event?: EventName }
}

const { NAVIGATION } = MIXPANEL_EVENTS_CONSTANTS

export const TAB_DEFINITIONS: Record<TabId, TabDefinition> = {
  HOME: {
    name: RouteNames.HOME,
    Screen: ({ params = {}, phcUrl }) => (
      <HomePage clearStack={'clearStack' in params && params.clearStack === true} phcUrl={phcUrl} />
    ),
    Picture: HomeTab,
    event: NAVIGATION.HOME,
  },
  CHECKUPS: {
    name: RouteNames.CHECKUPS,
    Screen: CheckupsCategoryPage,
    Picture: CheckupsTab,
    event: NAVIGATION.CHECKUPS,
  },
  TESTS: { name: RouteNames.TESTS, Screen: TestsCategoryPage, Picture: TestsTab, event: NAVIGATION.TESTS },
  RECORDS: {
    name: RouteNames.RECORDS,
    Screen: () => <HealthProfileRecordView onBackPressLocationScreen={RouteNames.HOME} />,
    Picture: RecordsTab,
    event: NAVIGATION.RECORDS,
    opens: { screen: RouteNames.HEALTH_PROFILE_RECORD_VIEW },
  },
  PROFILE: {
    name: RouteNames.PROFILE,
    Screen: Profile,
    Picture: ProfileTabIcon,
    event: NAVIGATION.PROFILE,
    opens: { screen: RouteNames.HEALTH_PROFILE_INTRO_SCREEN, event: EventNames.healthProfileClicked },
  },
  PHC: {
    name: 'PHC',
    Screen: ({ phcUrl }) => <WebViewLocal link={phcUrl} showTopBar={false} openOutSideApp />,
    Picture: PhcTab,
    event: NAVIGATION.PHC,
  },
}
