import { spawn } from 'node:child_process';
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
printWelcome(address);
