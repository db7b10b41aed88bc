import { booleanAttribute, Component, computed, input, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormsEnum } from '@/Enums/forms.enum';
import type { Tone } from '@/theme/tone';
import { ChecklistEvidenceComponent } from '../evidence/checklist-evidence.component';
import type { SheetQuestion } from '../sheet/sheet-question';

/** By its place, an option says no, yes, or that the question does not apply. */
const OPTION_TONES: readonly Tone[] = ['danger', 'success'];

/** One question with its text box, its options and its photos. */
@Component({
  selector: 'pm-question-card',
  imports: [ChecklistEvidenceComponent, TranslatePipe],
  templateUrl: './question-card.component.html',
  styleUrl: './question-card.component.scss',
  host: { class: 'pm-card pm-stack', role: 'group', '[attr.aria-labelledby]': 'labelId()' },
})
export class QuestionCardComponent {
  readonly question = input.required<SheetQuestion>();
  /** Its place in its list, from 1. */
  readonly number = input.required<number>();
  readonly editable = input.required<boolean>();
  readonly inSubcategory = input(false, { transform: booleanAttribute });

  protected readonly kinds = FormsEnum;
  protected readonly labelId = computed(() => `question-${this.question().record.id}`);
  /** Only what the server sends fills a field: writing into it while the user types would disturb a phone's keyboard. */
  protected readonly filledText = computed(() => {
    const { received, answer } = this.question();
    received();
    return untracked(answer).answer_text ?? '';
  });

  protected toneAt(place: number): Tone {
    return OPTION_TONES[place] ?? 'neutral';
  }
}
