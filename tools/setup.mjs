// Brings the packages up to date before a command runs. Plain JavaScript: it must work with the Node.js that
// the machine happens to have, before the project's own one is installed.
import { execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const STAMP = 'node_modules/.installed';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');

if (!existsSync(STAMP) || readFileSync(STAMP, 'utf8') !== wanted) {
  console.log('Installing packages…');
  execSync('npm ci --no-fund --no-audit --loglevel error', { stdio: 'inherit' });
  writeFileSync(STAMP, wanted);
}
