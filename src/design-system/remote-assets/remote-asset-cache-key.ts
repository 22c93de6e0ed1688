/** Returns the MD5 hash of a text. Used for file names in the cache, not for security. */
export function remoteAssetCacheKey(text: string): string {
  const message = addPadding(new TextEncoder().encode(text))
  let state: State = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]
  for (let start = 0; start < message.byteLength; start += 64)
    state = processBlock(state, new DataView(message, start, 64))
  return state.map(littleEndianHex).join('')
}

type State = [number, number, number, number]

/** Adds the MD5 padding: a 1 bit, then 0 bits, then the message length. The result is a multiple of 64 bytes long. */
function addPadding(bytes: Uint8Array) {
  const message = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64)
  message.set(bytes)
  message[bytes.length] = 0x80
  new DataView(message.buffer).setUint32(message.length - 8, bytes.length * 8, true)
  return message.buffer
}

function processBlock(state: State, block: DataView): State {
  let [a, b, c, d] = state
  rounds.forEach(({ mix, word, shifts }, round) => {
    for (let step = 0; step < 16; step += 4) {
      shifts.forEach((shift, offset) => {
        const addend = Math.floor(2 ** 32 * Math.abs(Math.sin(round * 16 + step + offset + 1)))
        const sum = (a + mix(b, c, d) + addend + block.getUint32((word(step + offset) % 16) * 4, true)) | 0
        ;[a, b, c, d] = [d, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0, b, c]
      })
    }
  })
  return [state[0] + a, state[1] + b, state[2] + c, state[3] + d]
}

const rounds: readonly {
  mix: (b: number, c: number, d: number) => number
  word: (step: number) => number
  shifts: readonly number[]
}[] = [
  { mix: (b, c, d) => (b & c) | (~b & d), word: step => step, shifts: [7, 12, 17, 22] },
  { mix: (b, c, d) => (b & d) | (c & ~d), word: step => 5 * step + 1, shifts: [5, 9, 14, 20] },
  { mix: (b, c, d) => b ^ c ^ d, word: step => 3 * step + 5, shifts: [4, 11, 16, 23] },
  { mix: (b, c, d) => c ^ (b | ~d), word: step => 7 * step, shifts: [6, 10, 15, 21] },
]

const littleEndianHex = (word: number) =>
  [0, 8, 16, 24].map(shift => ((word >>> shift) & 0xff).toString(16).padStart(2, '0')).join('')
