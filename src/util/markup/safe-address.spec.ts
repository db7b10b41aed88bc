/*
 * Checks that `safeCompleteAddress` takes plain HTTP only where the deployment allows it, and
 * refuses relative and script addresses.
 */
import { DEPLOYMENT } from '@/config/config';
import { safeCompleteAddress } from './safe-address';

const { allowsPlainHttp } = DEPLOYMENT;
// All cases share this one object, so a changed flag would reach the next.
afterEach(() => void Object.assign(DEPLOYMENT, { allowsPlainHttp }));

it.each([
  ['https://api.example/api', 'https', true],
  ['http://api.example/api', 'https', false],
  ['http://api.example/api', 'http', true],
  ['/api', 'http', false],
  ['javascript:alert(1)', 'http', false],
])('an API at %s is taken by an application at %s: %s', (address, own, isTaken) => {
  Object.assign(DEPLOYMENT, { allowsPlainHttp: own === 'http' });
  expect(safeCompleteAddress(address)).toBe(isTaken ? address : null);
});
