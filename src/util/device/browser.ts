/** Opens an address outside the application; a phone hands an address of its store to the store. */
export function openOutside(address: string): void {
  window.open(address, '_blank', 'noopener');
}
