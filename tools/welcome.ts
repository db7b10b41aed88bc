/*
 * Prints the server's address and the sample accounts.
 */
import { SAMPLE_PASSWORD, sampleUsers } from '../server/company/account/users.ts';

export function printWelcome(address: string): void {
  console.log(
    `\nPelomar is ready at ${address}\n\nSample sign-ins, all with the password "${SAMPLE_PASSWORD}":`,
  );
  // Padding to 36 characters lines up the descriptions; longer addresses stay whole.
  for (const { email, roleParentDesc } of sampleUsers())
    console.log(`  ${email.padEnd(36)}${roleParentDesc}`);
  console.log();
}
