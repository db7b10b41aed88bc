/*
 * Holds the choices that the photo report offers, and the list of what users think of it. Ids join
 * the parts: a profile's id finds its caretaker in `PROFILE_CARETAKERS`, and profiles 1 and 5 have
 * none there. The ids in `OPTION` are sent out by `reportOptions` and looked up again in the
 * request when the PDF is written, so both sides must use the same constants.
 */
import type {
  ReportOptionSection,
  ReportProfile,
  ReportType,
} from '../../../src/interfaces/reports/report-filters.ts';
import type { StoredUser } from '../account/users.ts';
import { worldState } from '../state.ts';
import { CARETAKERS } from '../stores/caretakers.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';

/** Whose stores a report covers. The ids are the application's too. */
export const REPORT_PROFILES: readonly ReportProfile[] = [
  { id: 1, title: 'Loja', icon: 'icon-store', group: false },
  { id: 2, title: 'Supervisor', icon: 'icon-evaluator', group: true },
  { id: 3, title: 'Comercial', icon: 'icon-commercial', group: true },
  { id: 4, title: 'Visualizador', icon: 'icon-viewer', group: true },
  { id: 5, title: 'Grupo de lojas', icon: 'icon-group2', group: true },
];

/** Who looks after a store, by the profile's id. */
export const PROFILE_CARETAKERS: Readonly<Record<number, (store: Store) => StoredUser>> = {
  2: CARETAKERS.APROVADOR,
  3: CARETAKERS.COMERCIAL,
  4: CARETAKERS.VISUALIZADOR,
};

/**
 * `sectionsOf` in the photo report compares these ids as plain numbers: 2, 3 and 4 have their own
 * grouping, and any other falls back to spaces. A new type needs a branch there too.
 */
export const REPORT_TYPES: readonly ReportType[] = [
  { id: 1, title: 'Espaços', icon: 'icon-spaces', info: 'As fotos de todas as lojas, espaço por espaço' },
  { id: 2, title: 'Lojas', icon: 'icon-store', info: 'Todas as fotos de uma loja, depois as da próxima' },
  { id: 3, title: 'Perfil', icon: 'icon-profile', info: 'As lojas reunidas por responsável ou por grupo' },
  { id: 4, title: 'Motivo', icon: 'icon-reasons', info: 'As fotos reunidas pelo motivo da avaliação' },
];

/** The ids of the options below. */
export const OPTION = {
  cover: 1,
  summary: 2,
  reference: 3,
  stars: 4,
  comments: 5,
  responsible: 6,
  address: 7,
} as const;

/** What a report can show beside the photos, by section. */
export function reportOptions({ file }: Supply): Readonly<Record<string, ReportOptionSection>> {
  // Without an image the spread adds nothing, so the key is absent and not undefined. The
  // description goes into the paragraph as HTML, unescaped, which lets a text carry tags such as
  // `<strong>`.
  const option = (id: number, title: string, description: string, image?: string) => ({
    id,
    title,
    otherData: { description: `<p>${description}</p>`, ...(image && { image: file(image) }) },
  });
  // The sections only arrange the form. A request returns the chosen ids as one set, `customize`,
  // without their section, so an id must be unique across all three.
  return {
    cover: {
      title: 'Capa',
      options: [
        option(
          OPTION.cover,
          'Capa do manual',
          'Abre o relatório com a capa do manual.',
          'photos/window-1.jpg',
        ),
        option(OPTION.summary, 'Resumo', 'Mostra quantas lojas enviaram fotos e quantas faltam.'),
      ],
    },
    photos: {
      title: 'Fotos',
      options: [
        option(
          OPTION.reference,
          'Foto de referência',
          'Coloca a referência ao lado da foto da loja.',
          'photos/mannequin-1.jpg',
        ),
        option(OPTION.stars, 'Estrelas', 'Mostra as estrelas que a foto recebeu.'),
        option(
          OPTION.comments,
          'Comentários',
          'Mostra os comentários da avaliação <strong>abaixo da foto</strong>.',
        ),
      ],
    },
    stores: {
      title: 'Lojas',
      options: [
        option(OPTION.responsible, 'Responsável', 'Mostra o nome do responsável pela loja.'),
        option(OPTION.address, 'Endereço', 'Mostra a cidade e o estado da loja.'),
      ],
    },
  };
}

/** What a user thinks of the photo reports. */
interface Feedback {
  readonly user: StoredUser;
  /** Stars, 1 to 5. */
  readonly note: number;
  readonly comment: string | null;
}

/**
 * Kept for the world and not for a company, so all networks of one world share the list, and each
 * entry names its user.
 */
export const feedbackOf = worldState((): Feedback[] => []);
