import { Headless } from '@/app/Headless'
import { startServices } from '@/app/start/startServices'
import { appRegistry } from '@/platform/start/appRegistry'

startServices()
appRegistry.register('Patient', Headless)
