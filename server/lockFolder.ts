import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { constants, mkdirSync, openSync, realpathSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';

/** The flag of `open` on macOS and the BSDs, for which Node has no name. */
const O_EXLOCK = 0x20;

/**
 * Keeps a folder for this process, or tells that another has it. The system itself holds the lock and lets it go
 * with the process, however that ends: there is never an old one to judge or to clear away.
 */
export async function lockFolder(folder: string): Promise<boolean> {
  mkdirSync(folder, { recursive: true });
  const path = realpathSync.native(folder);
  const name = `mahjong-${createHash('sha256').update(path).digest('hex')}`;
  try {
    if (process.platform === 'linux') await occupy(`\0${name}`);
    else if (process.platform === 'win32') await occupy(`\\\\.\\pipe\\${name}`);
    else openSync(join(path, 'lock'), constants.O_CREAT | constants.O_RDWR | constants.O_NONBLOCK | O_EXLOCK);
    return true;
  } catch (error) {
    const { code } = error as NodeJS.ErrnoException;
    if (code !== 'EADDRINUSE' && code !== 'EAGAIN') throw error;
    return false;
  }
}

/** Only one process can listen under a name. Neither an abstract socket nor a named pipe is a file that could stay. */
async function occupy(name: string): Promise<void> {
  const listener = createServer((socket) => socket.destroy());
  await once(listener.listen(name).unref(), 'listening');
}
