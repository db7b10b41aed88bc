/*
 * Checks that the config given to `openDialog` names its button, whether or not the caller did.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import { AlertService } from './alert.service';

it.each([
  [{ title: 'Quality' }, { title: 'Quality', actionLabel: 'common.close', actionClasses: 'default' }],
  [{ actionLabel: 'Try again' }, { actionLabel: 'Try again', actionIcon: undefined }],
])('the dialog of %j has a button with a name', async (config, shown) => {
  const openDialog = vi.fn();
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: NavigationService, useValue: { openDialog } }],
  });
  await TestBed.inject(AlertService).showAlertModal(config);
  const [, params] = openDialog.mock.lastCall!;
  // `toMatchObject` wants an expected key to be present even where its value is undefined, so one
  // is put there first; an icon in the config overrides it.
  expect({ actionIcon: undefined, ...params.config }).toMatchObject(shown);
});
