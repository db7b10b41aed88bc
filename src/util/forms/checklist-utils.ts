import { FormsEnum } from '@/Enums/forms.enum';
import type { AlertModalConfig } from '@/interfaces/alert-modal-config';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { timeOf } from '@/util/dates/local-date-time';
import { escapeMarkup } from '@/util/markup/clean-markup';

type AnswerWindow = Pick<ChecklistForm, 'startHour' | 'endHour'>;

/** What all screens of forms tell about the hours in which one can be answered. */
export const ChecklistUtils = {
  /** The server's verdict is as old as the list, and a list may stay on the screen until the hours begin. */
  isOutOfTime({ canAnswer, status, startDate, startHour, endHour }: ChecklistForm): boolean {
    if (canAnswer !== false) return false;
    const [today, time] = [queryDay(dayjs()), timeOf(dayjs())];
    const hasBegun = status === FormsEnum.ACTIVE && !!startDate && startDate.slice(0, 10) <= today;
    return !(hasBegun && startHour && endHour && startHour <= time && time <= endHour);
  },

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
