/** Repeats the samples, to generate long lists from a few of them. */
export const sampleAt = <Sample>(samples: readonly Sample[], index: number) => samples[index % samples.length] as Sample
