/*
 * Checks that characters such as "?", ";" and "#" are encoded, so that a value cannot add a
 * parameter or a second recipient, while "+" and "@" stay readable in phone and mail links.
 */
import { DEPLOYMENT } from '@/config/config';
import { mailAddress, phoneAddress, placeAddress } from './contact-address';

it.each([
  [phoneAddress(' +55 (11) 3200-1000 '), 'tel:+55%20(11)%203200-1000'],
  [phoneAddress('190;ext=1?a#b'), 'tel:190%3Bext%3D1%3Fa%23b'],
  [mailAddress('ana+loja@pelomar.example'), 'mailto:ana+loja@pelomar.example'],
  [
    mailAddress('ana@pelomar.example?bcc=all@pelomar.example'),
    'mailto:ana@pelomar.example%3Fbcc%3Dall@pelomar.example',
  ],
  [
    placeAddress('Av. Paulista, 900/2?q=#1'),
    `${DEPLOYMENT.mapHost}/maps/place/Av.%20Paulista%2C%20900%2F2%3Fq%3D%231`,
  ],
])('%s adds nothing to whom it leads', (address, expected) => {
  expect(address).toBe(expected);
});
