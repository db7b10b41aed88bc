import type { App } from './test.ts';

/** Takes rights from "admin", before the sign-in. */
export function withdraw({ server }: App, ...permissions: string[]): void {
  const admin = server.world.networks[0].people.find(({ email }) => email.startsWith('admin@'))!;
  admin.permissions = admin.permissions.filter((name) => !permissions.includes(name));
}
