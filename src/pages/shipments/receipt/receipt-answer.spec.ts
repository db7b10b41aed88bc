/*
 * Checks the rules of an answer by replaying what a user does: `after` starts from a "no" and
 * applies presses and field entries in order. One table holds sequences that must be refused, the
 * other those that may be sent along with the resulting counts. The remaining tests cover notes
 * and the single unit.
 */
import {
  complaintsAbout,
  firstAnswer,
  isValid,
  type Problem,
  type ReceiptAnswer,
  receiptOf,
  withProblemToggled,
} from './receipt-answer';

const QUANTITY = 5;
const photos = ['data:image/jpeg;base64,AA'];

/** A "no" after some presses on problems and entries into fields. */
function after(steps: readonly (Problem | Partial<ReceiptAnswer>)[], quantity = QUANTITY): ReceiptAnswer {
  // A string is a press and goes through `withProblemToggled`, with its side effects on the
  // counts. An object is merged as it is, like typing into a field, so the order of steps matters.
  return steps.reduce<ReceiptAnswer>(
    (answer, step) =>
      typeof step === 'string' ? withProblemToggled(answer, step, quantity) : { ...answer, ...step },
    { ...firstAnswer(quantity), isReceived: 'no' },
  );
}

type Steps = Parameters<typeof after>[0];

describe('the answer to an item line', () => {
  // Each row breaks a single rule. A press on "absent" alone leaves 5 received of 5 sent, which
  // isn't fewer; the last row has 2 received but 3 damaged.
  it.each<[Steps, RegExp]>([
    [[], /^Pelo menos um problema/],
    [['absent'], /^Deve ser menor que a quantidade prevista/],
    [['absent', { receivedQuantity: 0 }], /^Se não recebeu nenhum item/],
    [['absent', { receivedQuantity: null }], /^Deve ser informada a quantidade recebida/],
    [['defective', { photos }], /^Deve ser maior que zero/],
    [['defective', { photos, defectiveQuantity: null }], /^Deve ser informado a quantidade de itens/],
    [['defective', { photos: [], defectiveQuantity: 1 }], /^Deve enviar fotos/],
    [['absent', { receivedQuantity: 2 }, 'defective', { photos, defectiveQuantity: 3 }], /^Quantidade de av/],
  ])('is refused after %j', (steps, complaint) => {
    const answer = after(steps);
    // Flattens the complaints of all parts of the form, so a second, unexpected one fails the test
    // too.
    expect(Object.values(complaintsAbout(answer, QUANTITY)).flat()).toEqual([
      expect.stringMatching(complaint),
    ]);
    expect(isValid(answer, QUANTITY)).toBe(false);
  });

  // These rows show what a press resets. In the fifth, releasing "absent" puts the received count
  // back from 2 to 5, so 3 damaged no longer exceed it. In the sixth, releasing "defective" turns
  // the 9 into 0. In the last, a "yes" disregards the 9 still held.
  it.each<[Steps, string, number, number]>([
    [['defective', { defectiveQuantity: 2 }, 'unreceived'], 'PB', 0, 0],
    [['unreceived', 'absent', { receivedQuantity: 4 }], 'PB', 4, 0],
    [['unreceived', 'defective', { photos, defectiveQuantity: 5 }], 'PB', 5, 5],
    [['absent', { receivedQuantity: 2 }, 'defective', { photos, defectiveQuantity: 2 }], 'PB', 2, 2],
    [
      ['absent', { receivedQuantity: 2 }, 'defective', { photos, defectiveQuantity: 3 }, 'absent'],
      'PB',
      5,
      3,
    ],
    [['absent', { receivedQuantity: 2 }, 'defective', { defectiveQuantity: 9 }, 'defective'], 'PB', 2, 0],
    [['unreceived', { isReceived: 'yes' }], 'RC', 5, 0],
    [['defective', { defectiveQuantity: 9, isReceived: 'yes' }], 'RC', 5, 0],
  ])('is sent after %j as %s with %i received and %i damaged', (steps, status, received, defective) => {
    const answer = after(steps);
    expect(isValid(answer, QUANTITY)).toBe(true);
    expect(receiptOf(answer, QUANTITY)).toMatchObject({ status, received, defective });
  });

  it('tells photos that were removed from none at all, and sends its notes with a "yes" too', () => {
    // Photos never touched give null, while a list emptied by the user gives an empty one; the two
    // must stay distinct in what is sent.
    expect(receiptOf(after([]), QUANTITY).photos).toBeNull();
    expect(receiptOf(after([{ photos: [] }]), QUANTITY).photos).toEqual([]);
    expect(
      receiptOf(after([{ photos, justification: 'Rasgado', isReceived: 'yes' }]), QUANTITY),
    ).toMatchObject({
      justification: 'Rasgado',
      photos: [{ resource: photos[0] }],
    });
  });

  it('cannot be that a single unit came short', () => {
    // With a quantity of 1 the press returns the answer unchanged.
    expect(after(['absent'], 1).absent).toBe(false);
  });
});
