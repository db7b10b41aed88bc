import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { Tone } from '@/theme/tone';

const TONES: Readonly<Record<string, Tone | undefined>> = {
  AT: 'warning',
  PD: 'warning',
  EA: 'warning',
  PB: 'danger',
  DF: 'danger',
  CN: 'danger',
  RC: 'success',
  FZ: 'success',
  RN: 'info',
  AS: 'attention',
  AU: 'attention',
} satisfies Partial<Record<ChecklistStatusEnum, Tone>>;

/** The colour of an item line by the code of its status. */
export function itemTone(code: string): Tone {
  return TONES[code] ?? 'neutral';
}
