import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfileUploadPrescription = () => <NotBuiltYet name="Prescription upload" />
