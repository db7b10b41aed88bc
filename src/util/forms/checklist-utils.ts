import type { AlertModalConfig } from '@/interfaces/alert-modal-config';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { escapeMarkup } from '@/util/markup/clean-markup';

type AnswerWindow = Pick<ChecklistForm, 'startHour' | 'endHour'>;

/** What all screens of forms tell about the hours in which one can be answered. */
export const ChecklistUtils = {
  getInfoModalOutOfTime(form: AnswerWindow, isWeb: boolean): AlertModalConfig {
    const message = ChecklistUtils.getMessageModalOutOfTime(form, isWeb);
    return ChecklistUtils.getAlertInfoTemplate({ title: 'Fora do prazo', message });
  },

  getMessageModalOutOfTime({ startHour, endHour }: AnswerWindow, isWeb: boolean): string {
    const hours = `de ${escapeMarkup(startHour ?? '')} até ${escapeMarkup(endHour ?? '')}.`;
    const lines = isWeb
      ? ['Este checklist possui um horário de vigência,', `você poderá responde-lo ${hours}`]
      : ['Este checklist possui um horário de', 'vigência, você poderá responde-lo', hours];
    return `<p>${lines.join('<br>')}</p><p>Caso tenha alguma dúvida procure<br>o responsável pela sua unidade.</p>`;
  },

  getAlertInfoTemplate({ title, message }: Pick<AlertModalConfig, 'title' | 'message'>): AlertModalConfig {
    return { title, message, headerIcon: 'Iconly/Light/80/Calendar' };
  },
};
