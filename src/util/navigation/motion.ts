import { type Animation, createAnimation, type TransitionOptions } from '@ionic/core/components';

/** Whatever moves does most of its way at once, so that a press is seen to have been heard. */
const COMING = 'cubic-bezier(0.2, 0.8, 0.2, 1)';
/** The same for what is played backwards. */
const GOING = 'cubic-bezier(0.8, 0, 0.8, 0.2)';

/** A page rises a little as it comes, and sinks back as it goes. */
export function pageMoves(_nav: HTMLElement, options: TransitionOptions): Animation {
  const { enteringEl, leavingEl, direction } = options;
  const isGoing = direction === 'back';
  const moving = createAnimation()
    .addElement(isGoing ? leavingEl! : enteringEl)
    .fromTo('opacity', 0.01, 1)
    .fromTo('transform', 'translateY(24px)', 'translateY(0)');
  return createAnimation()
    .addElement(enteringEl)
    .beforeRemoveClass('ion-page-invisible')
    .fill('both')
    .duration(160)
    .easing(isGoing ? GOING : COMING)
    .direction(isGoing ? 'reverse' : 'normal')
    .addAnimation(moving);
}

/** A dialog comes from where its form says (`--away` and `--away-opacity` in the theme) and goes back there. */
export function dialogEnters(modal: HTMLIonModalElement): Animation {
  const part = (name: string) => createAnimation().addElement(modal.shadowRoot!.querySelectorAll(name));
  return (
    createAnimation()
      .addElement(modal)
      // Meanwhile a tap outside does nothing: the second of two quick taps on the opener must not close the dialog again.
      .duration(modal.backdropDismiss ? 200 : 150)
      .easing(COMING)
      .addAnimation([
        part('ion-backdrop')
          .fromTo('opacity', 0.01, 'var(--backdrop-opacity)')
          .beforeStyles({ 'pointer-events': 'none' })
          .afterClearStyles(['pointer-events']),
        part('.modal-wrapper')
          .fromTo('opacity', 'var(--away-opacity)', 1)
          .fromTo('transform', 'var(--away)', 'translate(0)'),
      ])
  );
}

export function dialogLeaves(modal: HTMLIonModalElement): Animation {
  return dialogEnters(modal).direction('reverse').easing(GOING).duration(120);
}
