import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';
import { startServer } from '../server/server.ts';
import { printWelcome } from './welcome.ts';

/** The application with live reload at the usual address; its requests go on to the local server. */
const address = 'http://localhost:4200';
await startServer({ port: 4300, publicAddress: address });
const build = spawn('ng', ['serve', '--port', '4200'], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
build.on('exit', (code) => process.exit(code ?? 0));
// Below the lines of the first build, where it is seen.
while (!(await fetch(address).catch(() => null))) await wait(300);
printWelcome(address);
