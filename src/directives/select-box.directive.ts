import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { translate } from '@ngx-translate/core';

/** A select that looks like a field and offers its options in a dialog with "Ok" and "Cancel". */
@Directive({
  selector: 'ion-select[selectBox]',
  host: { class: 'pm-box', '[attr.aria-label]': 'label()' },
})
export class SelectBoxDirective {
  /** The field's name, for screen readers. */
  readonly label = input.required<string>({ alias: 'selectBox' });
  /** The dialog's heading, where it is not the field's name. */
  readonly heading = input<string>();
  /** The line below the dialog's heading. */
  readonly prompt = input.required<string>();
  /** A remark below that. */
  readonly remark = input<string>();

  private readonly cancelText = translate('common.cancel');

  constructor() {
    const select = inject<ElementRef<HTMLIonSelectElement>>(ElementRef).nativeElement;
    select.interface = 'alert';
    select.okText = 'Ok';
    effect(() => {
      select.cancelText = this.cancelText() as string;
      select.interfaceOptions = {
        header: this.heading() ?? this.label(),
        subHeader: this.prompt(),
        message: this.remark(),
      };
    });
  }
}
