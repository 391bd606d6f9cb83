/** Old ids keep their places. Both give back the very list when nothing changes, so nothing is redrawn or stored. */
export const withIds = (list: string[], ids: string[]) =>
  ids.every(id => list.includes(id)) ? list : [...new Set([...list, ...ids])]

export const withoutIds = (list: string[], ids: string[]) =>
  ids.some(id => list.includes(id)) ? list.filter(id => !ids.includes(id)) : list
