// Builds the game, serves it and prints the address to open.
import { networkInterfaces } from 'node:os';
import { NotSaved } from '../server/AccountFile';
import { BuiltPage } from '../server/BuiltPage';
import { buildClient, buildFolder } from '../server/build';
import { readEnvironment } from '../server/environment';
import { serve } from '../server/serve';

try {
  const { host, port, settings } = readEnvironment(process.env);
  const page = new BuiltPage(buildFolder);
  // Comes before the build: if the server can't start, the catch below ends the run without
  // building.
  const front = await serve({ ...settings, files: page, print: console.log }, port, host);

  console.log('Building the game …');
  // The server already holds this same `page`, so the new build is handed over while it runs.
  page.renew(await buildClient());
  console.log(`The game is open at ${front.url}`);
  console.log(`To try the shop's payments, without real money: ${front.url}host.html`);
  if (host === '0.0.0.0') {
    const addresses = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
    for (const { address } of addresses.filter(({ family, internal }) => family === 'IPv4' && !internal)) {
      console.log(`For friends on your network: http://${address}:${front.port}/`);
    }
  }
} catch (error) {
  // Why nothing can be saved has been printed.
  console.error(error instanceof NotSaved ? 'The server has not started' : (error as Error).message);
  // A failed build leaves the server listening, which would keep the process alive without this.
  process.exit(1);
}
