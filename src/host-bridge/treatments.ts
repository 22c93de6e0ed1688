import { callHost } from './call-host'
import { hostCalls } from './host-calls'

/** The configuration of one of the host's experiments or feature flags, as its text. */
export const treatmentConfig = (treatment: string) => callHost(hostCalls.treatmentConfig, treatment)
