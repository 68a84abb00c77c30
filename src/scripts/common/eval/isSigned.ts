import { etc, hashes, verify } from '@noble/ed25519';
import { sha512 } from '@noble/hashes/sha2.js';

// The library's own hash is the browser's, which answers later. A cached script has to run at once.
hashes.sha512 = sha512;

/**
 * Whether a script is the work of whoever holds the private key. Signature and key are hexadecimal; anything
 * else, such as no key at all, signs nothing.
 */
export function isSigned(body: unknown, signature: unknown, publicKey: unknown): body is string {
  if (typeof body !== 'string' || typeof signature !== 'string' || typeof publicKey !== 'string')
    return false;
  const message = new TextEncoder().encode(body);
  try {
    // The strict rules: the others take some malformed keys, with which everything counts as signed.
    return verify(etc.hexToBytes(signature), message, etc.hexToBytes(publicKey), { zip215: false });
  } catch {
    return false;
  }
}
