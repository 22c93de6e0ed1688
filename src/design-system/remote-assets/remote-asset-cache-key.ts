/** The MD5 digest of a text, 32 hexadecimal digits: the name of its file in the cache. It protects nothing. */
export function remoteAssetCacheKey(text: string): string {
  const message = padded(new TextEncoder().encode(text))
  let state: State = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]
  for (let start = 0; start < message.byteLength; start += 64) state = mixed(state, new DataView(message, start, 64))
  return state.map(littleEndian).join('')
}

type State = [number, number, number, number]

/** The bytes, a one bit, zeros up to a multiple of 64 bytes, and in the last eight the length in bits. */
function padded(bytes: Uint8Array) {
  const message = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64)
  message.set(bytes)
  message[bytes.length] = 0x80
  new DataView(message.buffer).setUint32(message.length - 8, bytes.length * 8, true)
  return message.buffer
}

function mixed(state: State, block: DataView): State {
  let [a, b, c, d] = state
  rounds.forEach(({ mix, word, turns }, round) => {
    for (let step = 0; step < 16; step += 4) {
      turns.forEach((turn, offset) => {
        const addend = Math.floor(2 ** 32 * Math.abs(Math.sin(round * 16 + step + offset + 1)))
        const sum = (a + mix(b, c, d) + addend + block.getUint32((word(step + offset) % 16) * 4, true)) | 0
        ;[a, b, c, d] = [d, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0, b, c]
      })
    }
  })
  return [state[0] + a, state[1] + b, state[2] + c, state[3] + d]
}

const rounds: readonly {
  mix: (b: number, c: number, d: number) => number
  word: (step: number) => number
  turns: readonly number[]
}[] = [
  { mix: (b, c, d) => (b & c) | (~b & d), word: step => step, turns: [7, 12, 17, 22] },
  { mix: (b, c, d) => (b & d) | (c & ~d), word: step => 5 * step + 1, turns: [5, 9, 14, 20] },
  { mix: (b, c, d) => b ^ c ^ d, word: step => 3 * step + 5, turns: [4, 11, 16, 23] },
  { mix: (b, c, d) => c ^ (b | ~d), word: step => 7 * step, turns: [6, 10, 15, 21] },
]

const littleEndian = (word: number) =>
  [0, 8, 16, 24].map(shift => ((word >>> shift) & 0xff).toString(16).padStart(2, '0')).join('')
