// Builds the game, serves it and prints the address to open.
import { networkInterfaces } from 'node:os';
import { buildClient, buildFolder } from '../server/build';
import { readEnvironment } from '../server/environment';
import { listen } from '../server/front';
import { createServer } from '../server/server';

try {
  const { host, port, settings } = readEnvironment(process.env);
  const server = createServer({ ...settings, files: buildFolder, print: console.log });
  const front = await listen(server, port, host);
  // A folder that cannot be written shows now, and not at the first login.
  server.save();
  for (const signal of ['SIGINT', 'SIGTERM']) {
    process.on(signal, () => {
      server.save();
      process.exit();
    });
  }

  console.log('Building the game …');
  await buildClient();
  console.log(`The game is open at ${front.url}`);
  console.log(`To try the shop's payments, without real money: ${front.url}host.html`);
  if (host === '0.0.0.0') {
    const addresses = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
    for (const { address } of addresses.filter(({ family, internal }) => family === 'IPv4' && !internal)) {
      console.log(`For friends on your network: http://${address}:${front.port}/`);
    }
  }
} catch (error) {
  const { code, port, message } = error as NodeJS.ErrnoException & { port?: number };
  const isTaken = code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken: choose another with PORT=9000 npm start` : message);
  process.exit(1);
}
