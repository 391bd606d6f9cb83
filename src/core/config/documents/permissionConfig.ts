import { asBoolean, asList, asOneOf, asRecord, asText, type Read } from '@/core/readers'

const asPermissionIcon = asOneOf('LOCATION', 'FILES', 'CONTACTS', 'CAMERA', 'WIFI')
const asPermissionRow = asRecord({ icon: asPermissionIcon, title: asText, subtext: asText })

export const asPermissionConfig = asRecord({
  enable: asBoolean,
  permissions: asList(asPermissionRow),
  analytics: asRecord({ mixpanel: asRecord({ AGREE_PERMISSIONS: asText }) }),
})

export type PermissionRow = Read<typeof asPermissionRow>
type PermissionConfig = Read<typeof asPermissionConfig>

/** The sheet about permissions after the sign-in. The words of the phone's own questions stand in `app.config.ts`. */
export const permissionConfig: PermissionConfig = {
  enable: false,
  permissions: [
    {
      icon: 'LOCATION',
      title: 'Location',
      subtext: 'Required for identifying your location for sample collection.',
    },
    {
      icon: 'FILES',
      title: 'Files and media',
      subtext: 'Required for uploading/downloading health records and invoices.',
    },
    {
      icon: 'CONTACTS',
      title: 'Contacts',
      subtext:
        "This allows user to add their doctor's contact information. We do not copy, save or share your contact database with any third party.",
    },
    { icon: 'CAMERA', title: 'Camera', subtext: 'Required for uploading your prescription.' },
    {
      icon: 'WIFI',
      title: 'Access Wifi State',
      subtext: "This helps us to optimize your experience based on Wifi's strength and signals.",
    },
  ],
  analytics: { mixpanel: { AGREE_PERMISSIONS: 'Permissions - Agree' } },
}
