import type { Form } from '../../server/company/forms/form.ts';
import { formsOf } from '../../server/company/forms/forms.ts';
import type { LocalServer } from '../../server/server.ts';

/** The sample forms, named by how the store "loja" finds them at any time of day. */
const SAMPLES = {
  untouched: 'Organização do estoque',
  begun: 'Padrão de vitrine',
  sent: 'Limpeza e conservação',
  outsideWindow: 'Vitrine da próxima coleção',
  hidden: 'Visita do supervisor',
  draft: 'Segurança e prevenção de perdas',
  inactive: 'Inventário do semestre',
};

export function sampleForm({ world }: LocalServer, state: keyof typeof SAMPLES): Form {
  return formsOf(world.networks[0]).find(({ name }) => name === SAMPLES[state])!;
}
