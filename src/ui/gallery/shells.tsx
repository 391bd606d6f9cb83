import type { Example } from '@/ui/gallery/example'

export const shells: Example[] = []
