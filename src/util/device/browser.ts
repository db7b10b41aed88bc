import { windowFor } from '@/util/markup/safe-address';

/** Opens an address outside the application; a phone hands an address of its store to the store. */
export function openOutside(address: string): void {
  window.open(address, windowFor(address), 'noopener');
}
