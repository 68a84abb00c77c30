import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { deflateSync } from 'node:zlib';
import { WebSocket } from 'ws';
import { listen } from '../../server/front';
import { createServer } from '../../server/server';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { Cmd, GateCmd } from '../../src/net/messages';
import type { Figure } from '../bench';

const PLAYERS = 5000;
const COMING = 500;
const WITHIN = 3000;

/** What players wait for while many come back within a few seconds, and all are kept in a file. */
export async function benchLogins(): Promise<Figure[]> {
  const data = mkdtempSync(join(tmpdir(), 'players-'));
  const server = createServer({ data });
  const front = await listen(server, 0);
  try {
    const players = Array.from({ length: PLAYERS }, () => server.accounts.register());
    const logins = players.slice(0, COMING).map((account) => {
      const login = { username: account.username, token: server.accounts.addToken(account) };
      return GateCmd.GateLogin.toBinary(GateCmd.GateLogin.create(login));
    });
    server.save();

    /** Opens a link at any moment of that time, and tells how many ms later it has its answer. */
    const ask = async (path: string, request: Cmd.Packet) => {
      await wait(WITHIN * Math.random());
      const start = performance.now();
      const link = new WebSocket(`ws://127.0.0.1:${front.port}${path}`);
      await once(link, 'open');
      link.send(deflateSync(Cmd.Packet.toBinary(request)));
      await once(link, 'message');
      link.close();
      return performance.now() - start;
    };
    const [gate, others] = await Promise.all([
      Promise.all(logins.map((content) => ask('/gate', { type: LoginCmdType.GATE_LOGIN, content }))),
      Promise.all(logins.map(() => ask('/hall', { type: CmdType.HEARTBEAT_REQUEST }))),
    ]);
    return [
      {
        name: `login of ${COMING} players within 3 s, slowest hundredth`,
        value: slow(gate),
        unit: 'ms',
        aim: 200,
      },
      { name: 'answers to others meanwhile, slowest hundredth', value: slow(others), unit: 'ms', aim: 100 },
    ];
  } finally {
    await front.close();
    // With changes left, it would try again and again to write them.
    server.save();
    rmSync(data, { recursive: true });
  }
}

const slow = (times: number[]) => times.sort((a, b) => b - a)[Math.floor(times.length / 100)];
