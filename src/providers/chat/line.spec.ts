/*
 * Moves fake time around the 6000 ms of `PATIENCE` to pin when `carries` gives up.
 */
import { Line } from './line';

const NEVER = new Promise(() => undefined);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('waits for a missing line once for steps that follow each other, and anew for a later try', async () => {
  const line = new Line(() => undefined);
  const twoSteps = vi.fn();
  void line
    .carries(NEVER)
    .then(() => line.carries(NEVER))
    .then(twoSteps);
  // 5900 and 200 exceed one wait of 6000; if the second step waited anew, its answer would come
  // only after 12000.
  await vi.advanceTimersByTimeAsync(5900);
  expect(twoSteps).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(twoSteps).toHaveBeenCalledWith(false);

  const laterTry = line.carries(line.whenUp());
  await vi.advanceTimersByTimeAsync(5900);
  line.set(true);
  expect(await laterTry).toBe(true);
});
