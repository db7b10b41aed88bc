/*
 * Creates and revises forms, assigns their stores and switches them on and off. Basic data passes
 * through settingsOf both for a new draft and for a revision, so the same rules hold for the two.
 * Stores and status have routes of their own, and a draft cannot be disabled.
 */
import { FormsEnum } from '../../../src/Enums/forms.enum.ts';
import { is, type Read } from '../../body.ts';
import { activate, type FormSettings, newDraft, revise } from '../../company/forms/form.ts';
import { formsOf } from '../../company/forms/forms.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import type { World } from '../../world.ts';
import { findEditableForm, findForm } from './finders.ts';
import { formDetail } from './form-records.ts';

const needs = 'form_create';

const BASIC_DATA = {
  name: is.text,
  description: is.optional(is.text),
  startDate: is.dateTime,
  startHour: is.time,
  endHour: is.time,
  daysRepetition: is.number,
  photo: is.optional(is.text),
};

const STORES = { stores: is.ids, viewStore: is.flag };

/**
 * The numbers of days after which a form may repeat; settingsOf refuses any other.
 */
const REPETITIONS = [1, 7, 15, 30, 90, 180];

/** A form as a whole: its basic data, its stores, and whether it is active. */
export default function formAuthoringEndpoints(router: Router): void {
  router.on('POST /forms', { needs, body: BASIC_DATA }, ({ world, network, user, body }) => {
    const form = newDraft(world.nextId(), user, settingsOf(body, world, null));
    // Added at the front, so the newest form comes first in the stored list.
    formsOf(network).unshift(form);
    return { data: formDetail(network, form) };
  });

  router.on('PUT /forms/:id', { needs, body: BASIC_DATA }, (call) => {
    const form = findForm(call, call.params.id);
    // The present photo is passed along so that a body without one keeps it.
    revise(form, settingsOf(call.body, call.world, form.photo));
    return { data: true };
  });

  router.on('PUT /forms/:id/stores', { needs, body: STORES }, (call) => {
    const form = findEditableForm(call, call.params.id);
    // Replaces the whole list instead of adding to it. The ids are looked up before the
    // assignment, so an unknown one leaves the former stores in place.
    form.stores = [...call.body.stores].map((id) => findById(call.network.stores, id, 'Loja não encontrada'));
    form.isShownToStores = call.body.viewStore;
    return { data: true };
  });

  router.on('PUT /forms/:id/enable', { needs }, (call) => {
    activate(findForm(call, call.params.id));
    return { data: true };
  });

  router.on('PUT /forms/:id/disable', { needs }, (call) => {
    const form = findForm(call, call.params.id);
    if (form.status === FormsEnum.DRAFT) throw new Refusal(406, 'Um rascunho não pode ser desativado');
    form.status = FormsEnum.INACTIVE;
    return { data: true };
  });
}

function settingsOf(
  body: Read<typeof BASIC_DATA>,
  { uploads }: World,
  storedCover: string | null,
): FormSettings {
  // Both checks come before the picture is kept, so a refused form stores no upload. A name of
  // blanks alone is refused, but an accepted one is saved with its outer blanks.
  if (!body.name.trim()) throw new Refusal(406, 'Informe o nome do checklist');
  if (!REPETITIONS.includes(body.daysRepetition)) throw new Refusal(406, 'Recorrência inválida');
  // The spread has to come first, so that the two fields after it replace the raw ones. Of the
  // start only the day is kept: `2024-03-04 00:00:00` becomes `2024-03-04`.
  return {
    ...body,
    startDate: body.startDate.slice(0, 10),
    photo: body.photo ? uploads.keepPicture(body.photo).url : storedCover,
  };
}
