/*
 * Plays what web pages do to the app, by sending the web view's events by hand. One function
 * follows a page's request to a product and back, the other a payment page to the order's tracking
 * page.
 */
import { act, fireEventAsync } from '@testing-library/react-native/pure'
import { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent'
import { navigationRef } from '@/core/navigation/navigationRef'
import { openPaymentPage } from '@/features/payment/openPaymentPage'
import { company } from './phone/company'
import { press, see, seeWebPage } from './phone/steps'

/** Goes from the order's page to a product and back, which loads the page again. */
export async function throughTrackingPage() {
  const reload = jest.spyOn(Commands, 'reload').mockReturnValue()
  const page = await seeWebPage()
  const happens = (event: string, nativeEvent: object) => fireEventAsync(page, event, { nativeEvent })
  const request = { type: 'OPEN_PDP', payload: { type: 'checkup', productId: 1003 } }

  await happens('loadingFinish', { url: page.props.source.uri })
  await happens('message', { data: JSON.stringify(request), url: company.settings.DOMAIN_HOST })
  await see('Full Body Checkup')
  // Checked on both sides of the return: no reload while the product covers the page, and exactly
  // one after going back.
  expect(reload).not.toHaveBeenCalled()
  await act(async () => navigationRef.goBack())
  await seeWebPage()
  expect(reload).toHaveBeenCalledTimes(1)
}

/** An order's payment page, opened as the app does it, and its end. */
export async function throughPaymentPage() {
  const { WEB } = company.settings
  const order = { id: 'BLR7204118', token: 'token' }
  await act(async () =>
    openPaymentPage({ ...order, link: `${WEB}/pay`, successPaymentURL: `${WEB}/paid`, onOpened() {} }),
  )
  await press('Done')
  await seeWebPage()
  // Other parameters may be there too, but `id` and `token` must be those the payment page was
  // opened with.
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'TrackingPageWebView', params: order })
}
