import { callHost } from './call-host'
import { hostCalls } from './host-calls'

/** Returns the configuration of an experiment or feature flag as text. The host manages both. */
export const treatmentConfig = (treatment: string) => callHost(hostCalls.treatmentConfig, treatment)
