/**
 * Three fixed colours, which `as const` makes read-only for the type checker.
 */
export const UploadColors = {
  paper: '#fefefe',
  markerBase: '#d9d9d9',
  markerEnd: '#979797',
} as const
