/**
 * Names what can be asked for and the answers: after "denied" the app may ask again, after
 * "blocked" not.
 */
export type Permission = 'location' | 'notifications' | 'contacts' | 'camera' | 'storage'
export type PermissionAnswer = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable'

export type Permissions = {
  check(permission: Permission): Promise<PermissionAnswer>
  request(permission: Permission): Promise<PermissionAnswer>
  openSettings(): Promise<'opened' | 'unavailable'>
}
