/*
 * Answers `fetch` with a made-up list and checks that paging keeps each emoji in order, with no
 * empty last page when the count divides by 24.
 */
import { EmojiPickerService } from './emoji-picker.service';

afterEach(() => vi.restoreAllMocks());

it.each([
  [49, [24, 24, 1]],
  [48, [24, 24]],
  [0, []],
])('shows %i emoji on pages of %j', async (count, pages) => {
  const emoji = Array.from({ length: count }, (_, index) => ({ emoji: String(index) }));
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json(emoji));
  const groups = await new EmojiPickerService().getEmojiGroups();
  expect(groups.map(({ length }) => length)).toEqual(pages);
  expect(groups.flat()).toEqual(emoji);
});
