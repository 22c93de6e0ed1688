import { callHost } from './call-host'
import { hostCalls } from './host-calls'

/** The configuration of an experiment or feature flag of the host, as text. */
export const treatmentConfig = (treatment: string) => callHost(hostCalls.treatmentConfig, treatment)
