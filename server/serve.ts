import { resolve } from 'node:path';
import { type Front, listen } from './front';
import { lockFolder } from './lockFolder';
import { createServer, type GameServer } from './server';
import type { Settings } from './settings';

/** Makes this process the one server of its players, until it is told to stop. What it throws is a line for the user. */
export async function serve(settings: Settings, port: number, host?: string): Promise<Front> {
  // Before the port: whoever starts twice must not be sent to another one.
  if (settings.data && !(await lockFolder(settings.data))) {
    const folder = resolve(settings.data);
    throw new Error(
      `Another server keeps its players in ${folder}: stop it first, or choose another DATA_DIR`,
    );
  }
  const server = createServer(settings);
  const front = await listen(server, port, host).catch((error: NodeJS.ErrnoException) => {
    throw error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken: choose another PORT`) : error;
  });
  // A folder that cannot be written shows now, and not at the first login.
  server.save();
  // Ctrl-C, `kill`, and a terminal that is closed.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(server));
  return front;
}

function stop(server: GameServer): never {
  try {
    server.save();
  } catch {
    server.print('Stopped without saving the latest changes');
    process.exit(1);
  }
  process.exit();
}
