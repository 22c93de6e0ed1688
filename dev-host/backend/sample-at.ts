/** Returns a sample, and starts again with the first one after the last. Generates long lists from a few samples. */
export const sampleAt = <Sample>(samples: readonly Sample[], index: number) => samples[index % samples.length] as Sample
