import { execSync } from 'node:child_process';
import { printWelcome } from './welcome.ts';
import { startServer } from '../server/server.ts';

execSync('ng build --progress=false', { stdio: ['ignore', 'ignore', 'inherit'] });
const { address } = await startServer({ port: 4200 });
printWelcome(address);
