/*
 * Serves the catalogue of spaces and categories: its routes list and create spaces, file a space
 * under a category, and list categories with or without their spaces. The handlers work on what
 * catalogueOf returns for the caller's network, and the lists go out as records cut down to an id
 * and a name. Changing the catalogue takes the AUTHORING permissions, reading the categories takes
 * list_manuals.
 */
import type { ManualSpace, SpaceCategory } from '../../../src/interfaces/manuals/manual-space.ts';
import { is } from '../../body.ts';
import {
  catalogueOf,
  type Category,
  createSpace,
  fileSpace,
  type Space,
} from '../../company/manuals/spaces.ts';
import { checkCompany } from '../../company/network.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { AUTHORING as needs } from './authoring.ts';
import { findCatalogueSpace, findPublishedManual } from './finders.ts';

const READING = { needs: 'list_manuals' } as const;

/** The company's kinds of spaces and their categories. */
export default function catalogueEndpoints(router: Router): void {
  router.on('GET /spacetypes', { needs }, ({ network }) => ({
    data: catalogueOf(network).spaces.map(spaceRecord),
  }));

  router.on('POST /spacetypes', { needs, body: { spaceName: is.text } }, ({ network, body }) => ({
    data: spaceRecord(createSpace(network, body.spaceName.trim())),
  }));

  router.on('GET /categories/:companyId', READING, ({ network, params }) => {
    checkCompany(network, params.companyId);
    return { data: catalogueOf(network).categories.map(categoryRecord) };
  });

  router.on(
    'POST /categories/save_space',
    { needs, body: { categoryId: is.number, spaceId: is.number } },
    (call) => {
      const { categories } = catalogueOf(call.network);
      const category = findById(categories, call.body.categoryId, 'Categoria não encontrada');
      fileSpace(findCatalogueSpace(call, call.body.spaceId), category);
      return { data: true };
    },
  );

  // The spaces of some manuals by category; without any manual, all.
  router.on('POST /spaces/get_filters', { ...READING, body: { manuals: is.ids } }, (call) => {
    // One id that findPublishedManual does not find for this caller refuses the whole request, not
    // just that manual.
    const held = [...call.body.manuals].flatMap((id) => findPublishedManual(call, id).outline.spaces);
    // Spaces are compared as objects, so a manual's outline must hold the catalogue's own Space
    // and not a copy of it.
    const isWanted = (space: Space) => !call.body.manuals.size || held.some((one) => one.space === space);
    const categories = catalogueOf(call.network).categories.map((category) => ({
      ...categoryRecord(category),
      spaces: category.spaces.filter(isWanted).map(spaceRecord),
    }));
    // A category left without a wanted space is dropped, so an empty category does not appear even
    // when no manual is given.
    return { data: categories.filter(({ spaces }) => spaces.length) };
  });
}

function spaceRecord({ id, name }: Space): ManualSpace {
  return { id, spaceName: name };
}

function categoryRecord({ id, name }: Category): SpaceCategory {
  return { id, categoryName: name };
}
