/**
 * Old ids keep their places. If nothing changes, both return the same list, so that nothing is drawn or stored again.
 */
export const withIds = (list: string[], ids: string[]) =>
  ids.every(id => list.includes(id)) ? list : [...new Set([...list, ...ids])]

export const withoutIds = (list: string[], ids: string[]) =>
  ids.some(id => list.includes(id)) ? list.filter(id => !ids.includes(id)) : list
