import type { Network } from '../../../server/company/network.ts';

/** Opens further stores like those of the sample company, each with its own user, until there are `count`. */
export function openBranches({ people, stores, world }: Network, count: number): void {
  const models = [...stores];
  for (let index = stores.length; index < count; index++) {
    const model = models[index % models.length];
    const responsible = { ...model.responsible, id: world.nextId() };
    people.push(responsible);
    stores.push({ ...model, id: world.nextId(), code: String(index + 1), responsible });
  }
}
