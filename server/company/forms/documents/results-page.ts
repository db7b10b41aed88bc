/*
 * Builds one HTML page with a card for each form, showing how many of the given stores have
 * answered in the running round and how their choices are spread. `writeResultsPage` makes the
 * frame, `card` picks the sheets that count, and `shares` works out the percentages of one
 * question. Names and question texts pass through `escapeText` on their way into the markup.
 */
import { escapeText } from '../../../markup.ts';
import { percentOf } from '../../../percent.ts';
import type { Store } from '../../stores/stores.ts';
import { isChoice, type Question, questionsIn } from '../content.ts';
import { answeredStores, currentSheet, type Form } from '../form.ts';
import type { Sheet } from '../sheet.ts';

const STYLE = `
  body { margin: 0; padding: 24px; background: #f2f3f5; color: #1e2834; font: 15px/1.4 system-ui, sans-serif }
  h1 { margin: 0 0 16px; font-size: 22px }
  h2 { margin: 0; font-size: 17px }
  main { display: grid; grid-template-columns: repeat(auto-fill, minmax(min(100%, 340px), 1fr)); gap: 16px }
  section { padding: 16px; border: 1px solid #dce2ea; border-radius: 12px; background: #fff }
  progress { width: 100%; accent-color: #063dfe }
  p, dd { margin: 4px 0; color: #55657a }
  dt { margin-top: 12px; font-weight: 600 }`;

/** Stands in for the dashboard that a customer hosts elsewhere: how `stores` have answered in the running round. */
export function writeResultsPage(forms: readonly Form[], stores: readonly Store[]): string {
  return `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Resultados dos checklists</title>
<style>${STYLE}</style>
<header><h1>Resultados dos checklists</h1></header>
<main>${forms.map((form) => card(form, new Set(stores))).join('')}</main>
</html>`;
}

function card(form: Form, counted: ReadonlySet<Store>): string {
  const answered = answeredStores(form);
  // Stores are matched as objects, not by id, so the caller must pass the same ones that the form
  // holds.
  const stores = form.stores.filter((store) => counted.has(store));
  // The `!` holds because `answeredStores` only contains stores whose current sheet exists and has
  // been sent.
  const sheets = stores.filter((store) => answered.has(store)).map((store) => currentSheet(form, store)!);
  // Without sheets there is nothing to take a share of, so the list of questions stays empty.
  const choices = sheets.length ? questionsIn(form.sections).filter(isChoice) : [];
  return `<section>
<h2>${escapeText(form.name)}</h2>
<p>Lojas que responderam: ${sheets.length} de ${stores.length}</p>
<progress aria-label="Lojas que responderam" value="${sheets.length}" max="${stores.length}"></progress>
<dl>${choices.map((question) => shares(question, sheets)).join('')}</dl>
</section>`;
}

function shares(question: Question, sheets: readonly Sheet[]): string {
  // Shares are taken of all the sheets, also those that skip the question. If 2 of 4 say "Sim", 1
  // says "Não" and 1 skips it, the shares are 50% and 25%.
  const options = question.options.map(
    ({ text }) => `${text} ${percentOf(sheets, (sheet) => sheet.textOf(question) === text)}%`,
  );
  return `<dt>${escapeText(question.text)}</dt><dd>${escapeText(options.join(' · '))}</dd>`;
}
