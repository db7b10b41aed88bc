import type { NavigationService } from './navigation.service';

/** Never runs: the compiler is what checks it. */
async function open(navigation: NavigationService): Promise<void> {
  await navigation.push('ProfilePage');
  await navigation.push('ConfirmationTokenPage', { email: 'ana@pelomar.example' });
  await navigation.openDialog('ObservationsModal');
  await navigation.openDialog('TimepickerModal', { hourMinute: '08:00' });
  // @ts-expect-error no such page
  await navigation.push('NoSuchPage');
  // @ts-expect-error the page takes none
  await navigation.push('ProfilePage', { email: '' });
  // @ts-expect-error the parameters are missing
  await navigation.setRoot('ConfirmationTokenPage');
  // @ts-expect-error one of two is missing
  await navigation.push('UpdatePasswordPage', { email: '' });
  // @ts-expect-error a required one is missing
  await navigation.openDialog('AlertModal', {});
}

it('a wrong name, a stray parameter or a missing one does not compile', () => {
  expectTypeOf(open).toBeFunction();
});
