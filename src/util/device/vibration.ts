const MILLISECONDS = 400;

/** A short buzz on a phone that can; elsewhere nothing. */
export function vibrate(): void {
  import('@capacitor/haptics')
    .then(({ Haptics }) => Haptics.vibrate({ duration: MILLISECONDS }))
    .catch(() => undefined);
}
