import { settings } from '@/core/settings'

/** Each value comes from the route's parameters, or else from the component's properties. */
export type OpenLinkInputs = { link?: unknown; openOutSideApp?: unknown; showTopBar?: unknown }

declare module '@/core/navigation/routes' {
  interface Routes {
    OpenLink: OpenLinkInputs | undefined
  }
}

export function readOpenLink(parameters: OpenLinkInputs = {}, properties: OpenLinkInputs = {}) {
  const given = (name: keyof OpenLinkInputs) => parameters[name] || properties[name]
  const outside = given('openOutSideApp')
  return {
    link: String(given('link') ?? ''),
    // In a link from outside every value is a text.
    isOutside: Boolean(outside) && outside !== 'false',
    hasTopBar: given('showTopBar') !== false,
  }
}

/** The system has to open the links of the attribution service. */
export function isAttributionLink(address: string, templateId = settings.ATTRIBUTION_LINK_TEMPLATE_ID) {
  return templateId !== '' && address.includes(`/${templateId}`)
}
