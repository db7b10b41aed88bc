import { type Animation, createAnimation } from '@ionic/core/components';

/** A dialog comes from where its form says (`--away` and `--away-opacity` in the theme) and goes back there. */
export function dialogEnters(modal: HTMLElement): Animation {
  const part = (name: string) => createAnimation().addElement(modal.shadowRoot!.querySelectorAll(name));
  return createAnimation()
    .addElement(modal)
    .duration(240)
    .easing('cubic-bezier(0.2, 0.8, 0.2, 1)')
    .addAnimation([
      // The second of two quick taps on the opener must not close the dialog again.
      part('ion-backdrop')
        .fromTo('opacity', 0.01, 'var(--backdrop-opacity)')
        .beforeStyles({ 'pointer-events': 'none' })
        .afterClearStyles(['pointer-events']),
      part('.modal-wrapper')
        .fromTo('opacity', 'var(--away-opacity)', 1)
        .fromTo('transform', 'var(--away)', 'translate(0)'),
    ]);
}

export function dialogLeaves(modal: HTMLElement): Animation {
  return dialogEnters(modal).direction('reverse').duration(180);
}
