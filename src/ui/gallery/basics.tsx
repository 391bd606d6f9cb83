import type { Example } from '@/ui/gallery/example'

export const basics: Example[] = []
