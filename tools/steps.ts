import { spawn } from 'node:child_process';

/** Runs a command to its end. Its output comes in one piece and only when it fails, or as it goes along if `live`. */
export async function step(title: string, command: string, { live = false } = {}): Promise<void> {
  const started = performance.now();
  const out = live ? 'inherit' : 'pipe';
  const child = spawn(command, { shell: true, stdio: ['ignore', out, out] });
  let output = '';
  child.stdout?.on('data', (text: Buffer) => (output += text.toString()));
  child.stderr?.on('data', (text: Buffer) => (output += text.toString()));
  const code = await new Promise<number | null>((resolve) => child.on('close', resolve));
  const seconds = ((performance.now() - started) / 1000).toFixed(1);
  console.log(`${code === 0 ? '✓' : '✗'} ${title} (${seconds} s)`);
  if (code !== 0) console.log(output);
  if (code !== 0) throw new Error(`${title} failed`);
}

/** Builds the application and the workbench. */
export function builds(): Promise<void>[] {
  return [
    step('build', 'ng build --progress=false'),
    step('build of the workbench', 'ng build -c workbench --progress=false'),
  ];
}

/** Runs steps side by side and lets each finish, so that one run shows every fault. */
export async function together(...steps: Promise<void>[]): Promise<void> {
  const failed = (await Promise.allSettled(steps)).filter(({ status }) => status === 'rejected');
  if (failed.length) process.exit(1);
}
