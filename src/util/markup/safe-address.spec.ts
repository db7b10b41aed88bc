import { safeCompleteAddress } from './safe-address';

it.each([
  ['https://api.example/api', true],
  [`${location.origin}/api`, true],
  ['http://api.example/api', false],
  [`http://${location.hostname}:1/api`, false],
  ['/api', false],
  ['javascript:alert(1)', false],
])('an API at %s is taken: %s', (address, isTaken) => {
  expect(safeCompleteAddress(address)).toBe(isTaken ? address : null);
});
