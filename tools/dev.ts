import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';
import { applicationPort, freePort } from './port.ts';
import { printWelcome } from './welcome.ts';

/** The application with live reload at the usual address; its requests go on to the local server. */
const port = String(await applicationPort());
const env = { ...process.env, PORT: port, SERVER_PORT: String(await freePort()) };
/** All that the server reads. Node.js by itself would watch no file that is new. */
const watched = ['server', 'src/Enums', 'src/interfaces', 'src/util/markup'].map(
  (path) => `--watch-path=${path}`,
);
const server = spawn(process.execPath, [...watched, '--watch-preserve-output', 'tools/dev-server.ts'], {
  stdio: 'inherit',
  env,
});
const build = spawn('ng', ['serve', '--host', '127.0.0.1', '--port', port], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env,
});
build.on('exit', (code) => {
  server.kill();
  process.exit(code ?? 0);
});
// Whoever stops this process alone must not leave the port taken.
process.on('SIGTERM', () => build.kill());
// Below the lines of the first build, where it is seen.
const address = `http://localhost:${port}`;
while (!(await fetch(address).catch(() => null))) await wait(300);
printWelcome(address);
