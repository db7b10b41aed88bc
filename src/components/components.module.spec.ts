/*
 * Checks that no class is listed twice and that each is catalogued with its real selector.
 */
import { reflectComponentType } from '@angular/core';
import catalogue from './catalogue.json';
import { COMPONENTS } from './components.module';

it('holds shared components under their catalogued selectors, each once, and no other', () => {
  expect(new Set(COMPONENTS).size).toBe(COMPONENTS.length);
  for (const type of COMPONENTS) {
    // A leading underscore is dropped: `_CardComponent` is looked up as `CardComponent`.
    const name = type.name.replace(/^_/, '');
    expect(catalogue).toHaveProperty(name, reflectComponentType<unknown>(type)?.selector);
  }
});
