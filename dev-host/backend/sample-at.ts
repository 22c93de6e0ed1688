/** Few samples make a long list: they come again and again. */
export const sampleAt = <Sample>(samples: readonly Sample[], place: number) => samples[place % samples.length] as Sample // never beyond the end
