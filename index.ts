import { Headless } from '@/app/Headless'
import { startServices } from '@/app/startServices'
import { appRegistry } from '@/platform/appRegistry'

startServices()
appRegistry.register('Patient', Headless)
