type ByPhone = { enable: { ios: boolean; android: boolean } }

export type ServicesConfig = { appsFlyer: ByPhone; cleverTap: ByPhone }

const onBothPhones: ByPhone = { enable: { ios: true, android: true } }

export const servicesConfig: ServicesConfig = { appsFlyer: onBothPhones, cleverTap: onBothPhones }
