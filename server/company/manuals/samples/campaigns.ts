/*
 * Names the sample campaigns and chooses their looks, and holds the texts from which sample
 * manuals and tasks are made. `campaignOf` takes a name from the calendar, or the caller's own,
 * and lets the words of that name decide: a themed name gives one look to all scenes, any other
 * gives the season's look except where the picture carries words. The result depends on the
 * arguments alone, so the caller has to count the turns within a month.
 */
import type { Scene } from '../spaces.ts';
import type { Look } from './sample-photos.ts';

/** What a fashion chain shows in its stores, January to December. */
const CALENDAR: readonly (readonly string[])[] = [
  ['Liquidação de verão', 'Volta às aulas', 'Moda praia', 'Ano novo, guarda-roupa novo', 'Janeiro em cores'],
  ['Carnaval', 'Alto verão', 'Saldos finais de verão', 'Básicos do dia a dia', 'Prévia de outono'],
  ['Semana do consumidor', 'Coleção outono', 'Mês da mulher', 'Jeans para todos', 'Couro e camurça'],
  ['Páscoa', 'Outono em casa', 'Alfaiataria', 'Tons da terra', 'Tricô e meia-estação'],
  ['Dia das Mães', 'Presentes com afeto', 'Coleção inverno', 'Botas e bolsas', 'Pijamas'],
  ['Dia dos Namorados', 'Festa junina', 'Xadrez e flanela', 'Inverno na serra', 'Casacos'],
  ['Liquidação de inverno', 'Férias de julho', 'Moletom', 'Últimos casacos', 'Viagem de inverno'],
  ['Dia dos Pais', 'Prévia de primavera', 'Camisaria', 'Linha esportiva', 'Couro masculino'],
  ['Coleção primavera', 'Semana do cliente', 'Flores e estampas', 'Linho leve', 'Calçados abertos'],
  ['Dia das Crianças', 'Outubro rosa', 'Moda infantil', 'Vestidos', 'Meia-estação leve'],
  ['Black Friday', 'Esquenta de novembro', 'Festas de fim de ano', 'Moda festa', 'Acessórios dourados'],
  ['Natal', 'Presentes de última hora', 'Réveillon em branco', 'Alto verão chega', 'Trocas de Natal'],
];

/**
 * A scene's picture is found by the scene and its look together, so pass each scene, the cover
 * included, through `lookOf`; the look of one scene may be wrong for another.
 */
export interface Campaign {
  /** "Dia das Mães 2026" */
  readonly name: string;
  readonly cover: Scene;
  lookOf(scene: Scene): Look;
}

/** The campaigns for which a look was made, by words of their names. */
const THEMES: readonly [RegExp, Look][] = [
  [/liquidação|saldos|black|esquenta|semana do|últimos|trocas/i, 2],
  [/natal|fim de ano|última hora/i, 3],
  [/verão|praia|carnaval|réveillon/i, 1],
];

/** Their pictures spell out the look's theme. */
const WORDED: readonly Scene[] = ['window', 'poster', 'mannequin', 'rack'];
/**
 * Together with `WORDED` this covers the eight scenes of `TASK_TEXTS`; a scene in neither list
 * would pass for wordless in `lookOf` and never become a cover. The entrance stands here twice, so
 * it answers to two of the five remainders.
 */
const WORDLESS: readonly Scene[] = ['entrance', 'table', 'shelf', 'entrance', 'counter'];

/** `turn` tells several campaigns of a month apart. */
export function campaignOf(date: string, turn: number, ownName?: string): Campaign {
  // Only year and month are used; the day, with a time behind it, may turn into NaN without harm.
  const [year, month] = date.split('-').map(Number);
  // Each month has five names, so turn 5 takes the first again, with the same year. The caller's
  // own name gets no year.
  const name = ownName ?? `${CALENDAR[month - 1][turn % 5]} ${year}`;
  // The first pattern that fits wins, so their order counts: "Liquidação de verão" gets look 2
  // although it names the summer, and "Trocas de Natal" gets 2, not 3.
  const theme = THEMES.find(([words]) => words.test(name))?.[1];
  if (theme) return { name, cover: WORDED[turn % WORDED.length], lookOf: () => theme };
  // Any other campaign takes the colours of its season; an offer is the only wording that fits them all.
  const season: Look = month >= 6 && month <= 8 ? 2 : month >= 9 ? 3 : 1;
  // Adding the month gives the first campaigns of neighbouring months different covers: turn 0 is
  // the counter in April (4 % 5 = 4) and the entrance in May (5 % 5 = 0).
  const cover = WORDLESS[(turn + month) % WORDLESS.length];
  // "Dia das Mães 2026" fits no theme and falls in May, so its tables get look 1 and its windows
  // look 2.
  return { name, cover, lookOf: (scene) => (WORDED.includes(scene) ? 2 : season) };
}

/**
 * Each becomes a manual's `orientation`, which is markup. They are drawn without regard to the
 * campaign, so the wording has to suit them all.
 */
export const MANUAL_TEXTS: readonly string[] = [
  '<p>Este manual orienta a montagem da campanha em toda a loja. <strong>Comece pela vitrine</strong> e siga a ordem dos espaços.</p><ul><li>Separe as peças na véspera.</li><li>Limpe vidros e prateleiras antes de montar.</li><li>Fotografe de frente, com a loja iluminada.</li></ul>',
  '<p>A campanha começa junto em todas as lojas. Monte os espaços <strong>antes da abertura</strong> e envie as fotos no mesmo dia.</p><p>Faltou material? Marque a tarefa como não aplicável e conte o motivo.</p>',
  '<p>Nesta coleção, <em>menos é mais</em>: poucas peças por espaço, bem passadas e com etiquetas escondidas.</p><ol><li>Retire a campanha anterior.</li><li>Monte conforme as fotos de referência.</li><li>Confira os preços.</li></ol>',
];

/** What a store is asked to do in a space. */
export const TASK_TEXTS: Readonly<Record<Scene, readonly string[]>> = {
  window: [
    'Monte três manequins em triângulo, o mais alto ao fundo. As luzes apontam para as peças, não para o vidro.',
    'Deixe um palmo livre entre o adesivo da campanha e a moldura da vitrine.',
    'Use no máximo três cores. O preço fica no canto inferior direito.',
  ],
  entrance: [
    'A entrada fica livre: nada a menos de um metro e meio da porta.',
    'Coloque o expositor da campanha à direita de quem entra.',
    'Confira se a fachada está limpa e com todas as luzes acesas.',
  ],
  mannequin: [
    'Vista o manequim com o look completo: peça, calçado e acessório da mesma coleção.',
    'Esconda etiquetas e alarmes. As mangas ficam dobradas duas vezes.',
    'Agrupe os manequins em número ímpar, olhando para o corredor.',
  ],
  rack: [
    'Organize do claro para o escuro e, em cada cor, do menor para o maior tamanho.',
    'Todos os cabides apontam para o mesmo lado, com dois dedos entre eles.',
    'Na ponta da arara, uma peça virada de frente mostra o look.',
  ],
  shelf: [
    'Alinhe os produtos pela frente da prateleira e deixe um terço do espaço vazio.',
    'Os pares ficam em diagonal, com o pé direito à frente.',
    'Os lançamentos ocupam a altura dos olhos; as caixas de reposição, a prateleira de baixo.',
  ],
  table: [
    'Dobre as camisetas com a prancha e faça pilhas de seis peças.',
    'Monte a mesa em degraus: o centro é o ponto mais alto.',
    'Cada pilha tem uma cor só. O cartaz de preço fica no centro.',
  ],
  counter: [
    'Deixe o balcão livre de papéis. Só ficam a máquina de cartão e o expositor de impulso.',
    'Os itens de impulso custam até R$ 49,90 e ficam à esquerda do cliente.',
    'Troque o cartaz do programa de fidelidade pelo da campanha.',
  ],
  poster: [
    'Fixe o cartaz a um metro e sessenta do chão, medido no centro.',
    'Retire todos os cartazes da campanha anterior antes de colocar os novos.',
    'Confira a validade da promoção impressa no rodapé.',
  ],
};
