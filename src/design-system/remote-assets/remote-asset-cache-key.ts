import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Returns the MD5 hash of a text. Used for file names in the cache, not for security. */
export const remoteAssetCacheKey = (text: string) => bytesToHex(md5(utf8ToBytes(text)))
