/*
 * Runs `UserTable` against small fakes of the server and compares the result with what the fake
 * holds at the end. The first test presses a switch twice without waiting, with every mix of
 * refused and accepted requests. The second replaces a user's segments while one of the two
 * requests fails. In both, a local variable plays the server's store, and services that the test
 * does not need are empty objects.
 */
import { TestBed } from '@angular/core/testing';
import type { CompanyUserRow } from '@/interfaces/segments/company-user-row';
import { UserService } from '@/providers/account/user.service';
import { SegmentationService } from '@/providers/segments/segmentation.service';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { wait } from '@/util/wait/wait';
import { UserTable } from './user-table';
import { UserTableRow } from './user-table-row';

// In the third case only switching off is accepted, so the row must end inactive although the last
// press asked for active.
it.each([
  { off: 'refused', on: 'refused', isActive: true },
  { off: 'refused', on: 'taken', isActive: true },
  { off: 'taken', on: 'refused', isActive: false },
  { off: 'taken', on: 'taken', isActive: true },
])('a user switched off ($off) and at once on ($on) shows as the server has them', async (answers) => {
  let isStoredActive = true;
  const showError = vi.fn();
  const updateUses = async (_id: number, status: string) => {
    // Switching off takes longer than switching on. Sent side by side, the off would arrive last
    // and undo the on, which the last case would notice.
    if (status === '0') await wait(5);
    // Throws before the assignment, so a refused request leaves the stored status as it was.
    if (answers[status === '1' ? 'on' : 'off'] === 'refused') throw new Error('no network');
    isStoredActive = status === '1';
  };
  TestBed.configureTestingModule({
    providers: [
      UserTable,
      { provide: UserService, useValue: { updateUses } },
      { provide: NoticeService, useValue: { showError } },
      ...[SegmentationService, FailureService].map((provide) => ({ provide, useValue: {} })),
    ],
  });
  const table = TestBed.inject(UserTable);
  const user = new UserTableRow({ id: 1, status: '1' } as CompanyUserRow);
  // The first call sets its press before it waits, so the second already sees the user as inactive
  // and asks for '1'.
  await Promise.all([table.toggleUserStatus(user), table.toggleUserStatus(user)]);
  expect([user.active(), isStoredActive]).toEqual([answers.isActive, answers.isActive]);
  const refusals = [answers.off, answers.on].filter((answer) => answer === 'refused');
  expect(showError).toHaveBeenCalledTimes(refusals.length);
});

// Saving 2 and 3 first gives 1, 2, 3, and deleting 1 then leaves 2, 3. If saving fails, nothing is
// deleted and 1, 2 remain; if deleting fails, all three remain.
it.each([
  { fails: 'nothing', held: [2, 3] },
  { fails: 'saveUsers', held: [1, 2] },
  { fails: 'deleteUsers', held: [1, 2, 3] },
])(
  'a user with the segments 1 and 2 who gets 2 and 3 has $held when $fails fails',
  async ({ fails, held }) => {
    let segments = [1, 2];
    // `take` reads `segments` when the request is made, so the deletion works on what the saving
    // has left.
    const change = (name: string, take: (ids: number[]) => number[]) => async (ids: number[]) => {
      if (name === fails) throw new Error('no network');
      segments = take(ids);
    };
    const useValue = {
      saveUsers: change('saveUsers', (ids) => [...new Set([...segments, ...ids])]),
      deleteUsers: change('deleteUsers', (ids) => segments.filter((id) => !ids.includes(id))),
    };
    TestBed.configureTestingModule({
      providers: [
        UserTable,
        { provide: SegmentationService, useValue },
        ...[FailureService, NoticeService, UserService].map((provide) => ({ provide, useValue: {} })),
      ],
    });
    const table = TestBed.inject(UserTable);
    const names = segments.map((id) => ({ id, name: '' }));
    const user = new UserTableRow({ id: 1, segmentations_level1: names } as unknown as CompanyUserRow);
    // `marked` looks only through the rows of the list, so the user has to be in it before the
    // mark counts.
    table.list.startWith([user], { total: 1, perPage: 20 });
    table.selectUser(user);
    // Two of the cases reject as expected. The rejection is swallowed because the test is about
    // the segments that are left.
    await table.replaceSegments([2, 3]).catch(() => undefined);
    expect(segments).toEqual(held);
  },
);
