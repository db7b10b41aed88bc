/*
 * Checks on a fake clock that downloads requested together begin 250 ms apart.
 */
import { saveAs } from './save-as';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('leaves the browser time between two downloads', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('URL', { createObjectURL: () => 'blob:file', revokeObjectURL: vi.fn() });
  const times: number[] = [];
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => void times.push(Date.now()));
  // Nothing is awaited here, so all three requests join the queue before the first click happens.
  for (const name of ['1.jpg', '2.jpg', '3.jpg']) void saveAs(new Blob(), name);
  await vi.advanceTimersByTimeAsync(1000);
  expect(times.map((time) => time - times[0])).toEqual([0, 250, 500]);
});
