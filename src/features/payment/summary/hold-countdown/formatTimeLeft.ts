import { clockText } from '@/core/dates/countdown'

/** 61: "01m : 01s" */
export const formatTimeLeft = (seconds: number) => `${clockText(seconds, 'm : ')}s`
