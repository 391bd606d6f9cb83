import { fireEventAsync } from '@testing-library/react-native/pure'
import { Linking } from 'react-native'
import ReactNativeBlobUtil from 'react-native-blob-util'
import { system } from '@/platform/device/system'
import { press, seeWebPage, until } from './phone/steps'

/** Whether the file has been opened. Android shows the saved file, an iPhone opens its address. */
function isOpened() {
  const isIPhone = system.os === 'ios'
  const open = isIPhone ? Linking.openURL : ReactNativeBlobUtil.android.actionViewIntent
  const ending = isIPhone ? '&filename=My_report.pdf' : '/Velzin/My report.pdf'
  return jest.mocked(open).mock.calls.some(([address]) => address.endsWith(ending))
}

/** Saves the file from its page. Then the page fails, and offers the file. */
export async function throughRecordView() {
  const page = await seeWebPage()
  await press('More options')
  await press('Download')
  await until('the file in another app', isOpened)
  await fireEventAsync(page, 'httpError', { nativeEvent: { statusCode: 500 } })
  await press('Download File')
}
