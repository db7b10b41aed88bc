import { findById, Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import type { Network } from '../network.ts';
import { notify } from '../notifications/notifications.ts';
import { companyState } from '../state.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import { Execution, type Past } from './execution.ts';
import { Manual, type Settings } from './manual.ts';
import { canRepeat, nextEditionOf, RECURRENCES } from './recurrence.ts';
import { writeSamples } from './samples/sample-manuals.ts';
import { executionIdOf } from './work.ts';

/** A company's manuals, from the first draft to their publication. */
export class Manuals {
  /** The one that was created last stands first. */
  all: readonly Manual[] = [];
  private readonly executions = new Map<number, Execution>();
  private readonly network: Network;
  private readonly nextId: Supply['nextId'];

  constructor(network: Network, nextId: Supply['nextId']) {
    this.network = network;
    this.nextId = nextId;
  }

  find(id: number | string): Manual {
    return findById(this.all, id, 'Manual não encontrado');
  }

  /** Those that a store has received, the latest start first; for head office, without a store, all. */
  publishedFor(store: Store | null): Manual[] {
    return this.all
      .filter(({ stage, executions }) => stage === 'published' && (!store || executions.has(store.id)))
      .sort((a, b) => b.settings.start.localeCompare(a.settings.start));
  }

  /** The execution to which a store's space or an answer belongs. */
  executionWith(partId: number): Execution | undefined {
    return this.executions.get(executionIdOf(partId));
  }

  /** A draft. */
  create(author: StoredUser, settings: Settings): Manual {
    check(settings);
    const manual = new Manual(this.network, author, settings, this.nextId);
    this.all = [manual, ...this.all];
    return manual;
  }

  /** A published manual follows its new recipients, and with another start or recurrence its next edition is planned anew. */
  revise(manual: Manual, changes: Partial<Settings>): void {
    const settings = { ...manual.settings, ...changes };
    check(settings);
    const { start, recurrenceId } = manual.settings;
    const isRepeatedOtherwise = settings.recurrenceId !== recurrenceId;
    if (isRepeatedOtherwise || settings.start !== start) this.unschedule(manual);
    // Another hour on the same day leaves the series where it began.
    const beginsSeries = isRepeatedOtherwise || dayOf(settings.start) !== dayOf(start);
    if (changes.groups) manual.edit((outline) => outline.keepGroups(settings.groups));
    manual.settings = beginsSeries ? { ...settings, seriesStart: undefined } : settings;
    if (manual.stage === 'published') this.announce(manual, this.distribute(manual));
  }

  /** A draft with the same contents, which is not repeated. */
  duplicate(manual: Manual, author: StoredUser): Manual {
    const { settings } = manual;
    return this.copy(manual, author, { ...settings, name: `${settings.name} (cópia)`, recurrenceId: null });
  }

  publish(manual: Manual): void {
    const { spaces } = manual.outline;
    if (manual.stage === 'published') throw new Refusal(406, 'Este manual já foi publicado');
    if (!manual.settings.stores.length) throw new Refusal(406, 'Escolha as lojas que recebem o manual');
    if (!spaces.length || spaces.some(({ tasks }) => !tasks.length)) {
      throw new Refusal(406, 'O manual precisa de espaços, cada um com ao menos uma tarefa');
    }
    this.announce(manual, this.distribute(manual));
  }

  /** Publishes without a word to the stores and gives the executions that are new. `pastOf` is for samples. */
  distribute(manual: Manual, pastOf?: (store: Store) => Past): Execution[] {
    manual.stage = 'published';
    const recipients = new Set(manual.settings.stores);
    for (const execution of manual.executions.values()) {
      if (!recipients.delete(execution.store)) this.drop(execution);
    }
    const added = [...recipients].map(
      (store) => new Execution(this.nextId(), manual, store, pastOf?.(store)),
    );
    for (const execution of added) {
      manual.executions.set(execution.store.id, execution);
      this.executions.set(execution.id, execution);
    }
    this.scheduleNext(manual);
    return added;
  }

  /** With all that the stores have done, and with the edition that was to follow. */
  remove(manual: Manual): void {
    this.unschedule(manual);
    for (const execution of manual.executions.values()) this.drop(execution);
    this.all = this.all.filter((one) => one !== manual);
    const earlier = this.all.find(({ nextEdition }) => nextEdition === manual);
    if (!earlier) return;
    // A series goes on with a later edition or ends: the next save would otherwise plan this one again.
    earlier.nextEdition = manual.nextEdition;
    if (!earlier.nextEdition) earlier.settings = { ...earlier.settings, recurrenceId: null };
  }

  /** The editions whose start has come; each schedules the next. */
  publishDue(): void {
    const isDue = ({ stage, settings }: Manual) => stage === 'scheduled' && settings.start <= now();
    for (let due = this.all.find(isDue); due; due = this.all.find(isDue))
      this.announce(due, this.distribute(due));
  }

  private scheduleNext(manual: Manual): void {
    const settings = nextEditionOf(manual.settings);
    if (!settings || manual.nextEdition) return;
    manual.nextEdition = this.copy(manual, manual.author, settings);
    manual.nextEdition.stage = 'scheduled';
  }

  private unschedule({ nextEdition }: Manual): void {
    if (nextEdition?.stage === 'scheduled') this.remove(nextEdition);
  }

  private copy(source: Manual, author: StoredUser, settings: Settings): Manual {
    const manual = this.create(author, settings);
    manual.edit((outline) => outline.copyFrom(source.outline, manual.createdAt));
    for (const attachment of source.attachments) manual.attach(attachment);
    for (const segment of source.segments) manual.segments.add(segment);
    return manual;
  }

  private drop({ id, manual, store }: Execution): void {
    manual.executions.delete(store.id);
    this.executions.delete(id);
  }

  private announce({ id, settings }: Manual, executions: readonly Execution[]): void {
    const users = executions.map(({ store }) => store.responsible);
    notify(this.network, users, 'NewManualNotification', { manual_id: id, manual_name: settings.name });
  }
}

const keptOf = companyState((network, supply) => {
  const manuals = new Manuals(network, supply.nextId);
  writeSamples(manuals, network, supply);
  return manuals;
});

export function manualsOf(network: Network): Manuals {
  const manuals = keptOf(network);
  manuals.publishDue();
  return manuals;
}

const dayOf = (dateTime: string) => dateTime.slice(0, 10);

function check(settings: Settings): void {
  const { name, start, end, storeEnd, recurrenceId } = settings;
  if (!name.trim()) throw new Refusal(406, 'Dê um nome ao manual');
  if (end < start || end < storeEnd)
    throw new Refusal(406, 'O manual termina antes do início ou do prazo das lojas');
  if (
    recurrenceId !== null &&
    !canRepeat(findById(RECURRENCES, recurrenceId, 'Recorrência desconhecida'), settings)
  ) {
    throw new Refusal(406, 'O período é longo demais para esta recorrência');
  }
}
