/*
 * Asks an outside service for the contacts and passes its answer on unchanged.
 */
import { outsideServices } from '@/platform/outside/outsideServices.web'
import type { AddressBook, DeviceContact } from './addressBook.types'

export const addressBook: AddressBook = {
  readAll: () => outsideServices.get('/address-book/') as Promise<DeviceContact[]>,
}
