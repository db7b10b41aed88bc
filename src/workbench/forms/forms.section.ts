/*
 * Loads the active forms when the section is created and gives each that can be answered a button,
 * which pushes the wizard with the whole form as its parameter.
 */
import { Component, inject } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import { recordOf } from '@/http-service/record-of';
import { FormsService } from '@/providers/forms/forms.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The wizard on a form that the stores are answering, on which no page opens it. */
@Component({
  selector: 'workbench-forms',
  template: `
    @for (form of forms.value(); track form.id) {
      <button type="button" class="pm-button quiet" (click)="navigation.push('FormCreatePage', { form })">
        {{ form.name }}
      </button>
    }
  `,
  host: { class: 'pm-row wraps' },
})
export class FormsSection {
  private readonly server = inject(FormsService);
  protected readonly navigation = inject(NavigationService);
  /**
   * Only describes the load; nothing is fetched until `restart` is called.
   */
  protected readonly forms = new LatestLoad(async () => {
    // Being active is not enough: forms without `canAnswer` are left out.
    return recordOf(await this.server.list(FormsEnum.ACTIVE)).filter(({ canAnswer }) => canAnswer);
  });

  constructor() {
    // Not awaited, as a constructor cannot wait. The template shows whatever `value()` holds by
    // then.
    void this.forms.restart();
  }
}
