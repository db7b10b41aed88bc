import { phoneFrame } from '@/util/device/phone-frame';

/** On iOS the keyboard comes up over the page: the field that has the focus moves to where it can be seen. */
export async function followKeyboard(): Promise<void> {
  const root = document.querySelector('ion-app');
  await phoneFrame.onKeyboard(
    () => {
      root?.classList.add('keyboard');
      const field = document.activeElement;
      if (field?.matches('input, textarea, [contenteditable]')) field.scrollIntoView({ block: 'center' });
    },
    () => root?.classList.remove('keyboard'),
  );
}
