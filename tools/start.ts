/*
 * Builds the application, starts the server, then prints the address the server reports.
 */
import { execSync } from 'node:child_process';
import { applicationPort } from './port.ts';
import { printWelcome } from './welcome.ts';
import { countAhead } from '../server/company/dashboard/count-ahead.ts';
import { startServer } from '../server/server.ts';

const port = await applicationPort();
console.log('Building the application…');
// Blocks until the build ends; a failed build throws here, so no server starts.
execSync('ng build --progress=false', { stdio: ['ignore', 'ignore', 'inherit'] });
const { address, world } = await startServer({ port, compresses: true });
printWelcome(address);
await countAhead(world.networks[0]);
