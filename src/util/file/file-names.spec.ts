/*
 * Runs tables of inputs through the pure helpers that name a stored file and find its address.
 * Expected addresses are built from the same configuration values that the helpers read.
 */
import { CONFIG, DEPLOYMENT } from '@/config/config';
import { fetchedAddress, savedName, storedAddress } from './file-names';

// Only .xls and .xlsx are cut from a name, so "Natal.xls" becomes "Natal.xlsx" while "Loja #1.2"
// keeps its ".2".
it.each([
  [7, 'https://files.example/guia.PDF', '7.pdf'],
  [7, 'https://files.example/guia.pdf?sig=a.b#page=2', '7.pdf'],
  ['7.xlsx', 'https://files.example/a.xlsx', '7.xlsx'],
  ['Natal.xls', 'https://files.example/a.xlsx', 'Natal.xlsx'],
  ['Loja #1.2', 'https://files.example/a.xls', 'Loja #1.2.xls'],
  ['7.pdf', 'https://files.example/reports/81f3', '7.pdf'],
])('saves %s from %s as %s', (name, address, saved) => {
  expect(savedName(name, address)).toBe(saved);
});

// Leading slashes are dropped before the storage address goes in front, so "//elsewhere.example"
// becomes a folder there and not a host.
it.each([
  ['https://files.example/a.xlsx', 'https://files.example/a.xlsx'],
  ['reports/a.xlsx', `${CONFIG.API.CDN}/reports/a.xlsx`],
  ['//elsewhere.example/a.xlsx', `${CONFIG.API.CDN}/elsewhere.example/a.xlsx`],
  [' JavaScript:alert(1)', null],
  ['data:text/html,a', null],
  ['', null],
])('finds the file "%s" at %s', (path, address) => {
  expect(storedAddress(path)).toBe(address);
});

it.each([
  ['https://files.example/a.jpg', `https://files.example/a.jpg${DEPLOYMENT.storageQuerySuffix}`],
  ['https://files.example/a.jpg?sig=b', 'https://files.example/a.jpg?sig=b'],
])('fetches the stored file %s at %s', (address, fetched) => {
  expect(fetchedAddress(address)).toBe(fetched);
});
