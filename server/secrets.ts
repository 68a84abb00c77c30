import { createHash, randomBytes } from 'node:crypto';

/** A token or key. Only its owner gets it: the server keeps the digest. */
export const newSecret = () => randomBytes(16).toString('hex');

export const digestOf = (secret: unknown) => createHash('sha256').update(String(secret)).digest('hex');
