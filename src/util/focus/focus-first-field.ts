/**
 * Puts the focus into a page that has just been shown. While a loading notice covers the page nothing on it
 * takes the focus, so it waits for the end of the notice.
 */
export function focusFirstField(focus: () => void): void {
  const covering = document.querySelector('ion-loading');
  if (covering) covering.addEventListener('ionLoadingDidDismiss', focus, { once: true });
  else focus();
}
