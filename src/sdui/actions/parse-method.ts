import { RequestMethod } from '../../host-bridge/host-request'

/** Parses the HTTP method of an action, ignoring case. An unknown or missing method becomes GET. */
export const parseMethod = (method = ''): RequestMethod => RequestMethod.find(method.toLowerCase()) ?? 'get'

export const isMutation = (method: string) => parseMethod(method) !== 'get'
