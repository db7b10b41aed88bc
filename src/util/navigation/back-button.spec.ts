/*
 * Presses a real BackButton twice over a small document in which a modal covers a page.
 */
import { BackButton } from './back-button';

it('gives a press to what is shown on top, and not to a dialog that is closing', () => {
  document.body.innerHTML = '<main></main><ion-modal><p></p></ion-modal>';
  const [page, dialog, overlay] = ['main', 'p', 'ion-modal'].map((name) =>
    document.querySelector<HTMLElement>(name)!,
  );
  const button = new BackButton();
  const pressed: string[] = [];
  button.register(() => pressed.push('page'), page);
  button.register(() => pressed.push('dialog'), dialog);

  button.press();
  // The dialog stays registered and in the document; this class alone uncovers the page.
  overlay.classList.add('leaving');
  button.press();
  expect(pressed).toEqual(['dialog', 'page']);
});
