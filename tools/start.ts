import { execSync } from 'node:child_process';
import { printWelcome } from './welcome.ts';
import { startServer } from '../server/server.ts';

console.log('Building the application…');
execSync('ng build --progress=false', { stdio: ['ignore', 'ignore', 'inherit'] });
const { address } = await startServer({ port: 4200, compresses: true });
printWelcome(address);
