/** iOS: the record viewer opens the file's own address instead of the web page around it. */
export type RecordsConfig = { enableNewFlow: boolean }

export const recordsConfig: RecordsConfig = { enableNewFlow: false }
