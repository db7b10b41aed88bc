import { SAMPLE_PASSWORD, type StoredUser } from '../server/company/users.ts';

export function printWelcome(address: string, users: readonly StoredUser[]): void {
  console.log(
    `\nPelomar is ready at ${address}\n\nSample sign-ins, all with the password "${SAMPLE_PASSWORD}":`,
  );
  for (const { email, roleParentDesc } of users) console.log(`  ${email.padEnd(36)}${roleParentDesc}`);
  console.log();
}
