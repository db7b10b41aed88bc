import { execSync } from 'node:child_process';
import { printWelcome } from './welcome.ts';
import { countAhead } from '../server/company/dashboard/count-ahead.ts';
import { startServer } from '../server/server.ts';

console.log('Building the application…');
execSync('ng build --progress=false', { stdio: ['ignore', 'ignore', 'inherit'] });
const { address, world } = await startServer({ port: 4200, compresses: true });
printWelcome(address);
await countAhead(world.networks[0]);
