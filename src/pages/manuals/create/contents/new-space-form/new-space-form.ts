import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ActionDirective } from '@/directives/action.directive';
import { ManualWizard } from '../../manual-wizard';

@Component({
  selector: 'wizard-new-space-form',
  imports: [ActionDirective, IonIcon, TranslatePipe],
  templateUrl: './new-space-form.html',
  styleUrl: './new-space-form.scss',
  host: { class: 'pm-card' },
})
export class NewSpaceForm {
  protected readonly form = inject(ManualWizard).newSpace;
  protected readonly selectCategory = () => this.form.selectCategory();
  protected readonly confirm = () => this.form.createNewSpace();
}
