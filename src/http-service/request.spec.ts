/*
 * Checks how a request's address is built and how its answer is read, with no client involved.
 */
import { CONFIG } from '@/config/config';
import { readAnswer, requestAddress } from './request';

describe('requestAddress', () => {
  // With all members left out, no "?" is added either. A list is sent as its text, so [4, 5]
  // becomes `4%2C5` and an empty list an empty value.
  it.each([
    ['/users', { page: 2, search: '' }, '/users?page=2&search='],
    ['/users', { search: null, group: undefined }, '/users'],
    ['/users?page=2', { name: 'A+B & C' }, '/users?page=2&name=A%2BB%20%26%20C'],
    ['/dash', { manualsId: [], ids: [4, 5] }, '/dash?manualsId=&ids=4%2C5'],
  ])('joins %s and %o', (path, params, address) => {
    expect(requestAddress(path, params)).toBe(CONFIG.API.URL + address);
  });
});

describe('readAnswer', () => {
  it('takes an empty successful answer as the empty text', () => {
    expect(readAnswer({ status: 204, body: '' })).toBe('');
  });

  // Each row holds the status, the body, then the status and message of the error.
  it.each([
    [200, '<!doctype html>', 0, ''],
    [422, '{"message":"Nome em uso"}', 422, 'Nome em uso'],
    [500, 'Bad gateway', 500, ''],
  ])('fails on %i %s', (status, body, failedWith, message) => {
    expect(() => readAnswer({ status, body })).toThrow(
      expect.objectContaining({ status: failedWith, body, message }),
    );
  });
});
