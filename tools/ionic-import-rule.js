/**
 * Whatever one page imports from the root of the kit, every page pays for: the bundler puts it into the
 * first page's code. The parts have addresses of their own; `eslint --fix` writes them.
 */
export const ionicImportRule = {
  meta: { type: 'problem', fixable: 'code', schema: [] },
  create: (context) => ({
    ImportDeclaration(node) {
      const values = node.specifiers.filter(({ importKind }) => importKind === 'value');
      if (node.source.value !== '@ionic/angular' || node.importKind === 'type' || !values.length) return;
      const types = node.specifiers.filter((specifier) => !values.includes(specifier));
      const imports = values.map(
        ({ imported: { name } }) => `import { ${name} } from '@ionic/angular/${addressOf(name)}';`,
      );
      if (types.length) {
        const names = types.map(({ imported }) => imported.name).join(', ');
        imports.unshift(`import type { ${names} } from '@ionic/angular';`);
      }
      context.report({
        node,
        message: `Import each part of the kit by its own address: ${imports.at(-1)}`,
        fix: (fixer) => fixer.replaceText(node, imports.join('\n')),
      });
    },
  }),
};

function addressOf(name) {
  return name === 'provideIonicAngular' ? 'provide' : name.replace(/\B[A-Z]/g, '-$&').toLowerCase();
}
