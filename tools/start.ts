// Builds the game, serves it and prints the address to open.
import { buildClient, buildFolder } from '../server/build';
import { type Front, listen } from '../server/front';
import { createServer } from '../server/server';

const host = process.env.HOST || '127.0.0.1';
const port = Number(process.env.PORT || 8080);

let front: Front;
try {
  front = await listen(createServer({ files: buildFolder, print: console.log }), port, host);
} catch (error) {
  const { code, message } = error as NodeJS.ErrnoException;
  const reason =
    code === 'EADDRINUSE' ? `Port ${port} is taken: choose another with PORT=9000 npm start` : message;
  console.error(reason);
  process.exit(1);
}

console.log('Building the game …');
try {
  await buildClient();
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
console.log(`The game is open at ${front.url}`);
