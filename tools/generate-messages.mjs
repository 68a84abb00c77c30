// Compiles the wire messages (.proto) to TypeScript. Runs at install time; the output is not committed.
import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const sources = `${root}src/scripts/qorvex_proto`;
const output = `${root}src/generated/messages`;

rmSync(output, { recursive: true, force: true });
mkdirSync(output, { recursive: true });

if (readdirSync(sources).some((name) => name.endsWith('.proto'))) {
  execFileSync(process.execPath, [`${root}node_modules/@bufbuild/buf/bin/buf`, 'generate'], {
    cwd: root,
    stdio: 'inherit',
  });
}
