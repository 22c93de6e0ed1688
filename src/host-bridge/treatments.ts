import { callHost } from './call-host'
import { hostCalls } from './host-calls'

/** Asks the host for the configuration of a feature flag or an experiment. */
export const treatmentConfig = (treatment: string) => callHost(hostCalls.treatmentConfig, treatment)
