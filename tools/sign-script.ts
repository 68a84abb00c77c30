/**
 * Signs a hot-fix script for the release server:
 *
 *   npx tsx tools/sign-script.ts SCRIPT KEY > NAME.json
 *
 * SCRIPT is a file with the members of a class, KEY a file with the private key: 32 bytes in hexadecimal, as
 * `openssl rand -hex 32` makes them. The public key, which the client needs as `hotFixPublicKey` in
 * `config/game.json`, is printed beside it.
 */
import { readFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { etc, getPublicKey, hashes, sign } from '@noble/ed25519';
import { sha512 } from '@noble/hashes/sha2.js';

hashes.sha512 = sha512;

/** The content of the script's file on the release server. */
export function signScript(config: string, privateKey: Uint8Array): { config: string; signature: string } {
  return { config, signature: etc.bytesToHex(sign(new TextEncoder().encode(config), privateKey)) };
}

export function publicKeyOf(privateKey: Uint8Array): string {
  return etc.bytesToHex(getPublicKey(privateKey));
}

function main([scriptFile, keyFile]: string[]): void {
  if (!scriptFile || !keyFile) {
    console.error('Usage: npx tsx tools/sign-script.ts SCRIPT KEY > NAME.json');
    process.exitCode = 2;
    return;
  }
  const privateKey = etc.hexToBytes(readFileSync(keyFile, 'utf8').trim());
  console.error(`hotFixPublicKey: ${publicKeyOf(privateKey)}`);
  console.log(JSON.stringify(signScript(readFileSync(scriptFile, 'utf8'), privateKey)));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) main(process.argv.slice(2));
