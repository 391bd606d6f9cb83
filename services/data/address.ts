/**
 * One saved address of a customer; its latitude and longitude let findHub take it as a Position.
 */
export type Address = {
  id: number
  label: 'home' | 'other'
  label_metadata: string | null
  address: string
  autofill_location: string
  landmark: string | null
  description: string | null
  city: string | null
  pincode: string | null
  latitude: number
  longitude: number
  gmap_link: string | null
  is_deleted: boolean
}
