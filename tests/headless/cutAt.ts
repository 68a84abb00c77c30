import type { WatchedServer } from '../../server/testing';

/** Breaks the link at a request: before it has left the client, or when the server has just carried it out. */
export function cutAt(server: WatchedServer, code: number, moment: 'request' | 'answer'): void {
  if (moment === 'request') {
    const { networkManager } = appContext;
    const { send } = networkManager;
    networkManager.send = (packet) => {
      if (packet?.type === code) {
        networkManager.send = send;
        server.crash();
      }
      send.call(networkManager, packet);
    };
    return;
  }
  const { push } = server.log;
  server.log.push = (entry) => {
    const length = push.call(server.log, entry);
    if (entry.code === code) {
      server.log.push = push;
      server.crash();
    }
    return length;
  };
}
