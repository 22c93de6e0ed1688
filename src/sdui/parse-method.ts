import { RequestMethod } from '../host-bridge/host-request'

/** How the backend wants to be asked: in capitals or not. An unknown method, or none, gives GET. */
export const parseMethod = (method = ''): RequestMethod => RequestMethod.find(method.toLowerCase()) ?? 'get'
