/*
 * Checks that just the first congratulation turns bold and that scripts vanish with their content.
 */
import { topTenMessage } from './top-ten-message';

it.each([
  ['Muito bem', 'Muito bem'],
  ['parabéns e parabéns', '<b>parabéns!</b> e parabéns'],
  ['Loja <script>steal()</script>Sul, parabéns', 'Loja Sul, <b>parabéns!</b>'],
])('shows %s as %s', (body, message) => {
  expect(topTenMessage(body)).toBe(message);
});
