/*
 * Answers requests for a named setting and for the application's version, neither of which uses a
 * signed-in user. A setting is found by its key in a table of functions, which build the value
 * from the server's address at the time of the request.
 */
import { orRefuse } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import type { World } from '../../world.ts';

export default function configurationEndpoints(router: Router): void {
  router.onOpen('GET /app/config', ({ query, world }) => {
    const value = VALUES[query.get('key') ?? '']?.(world);
    return { value: orRefuse(value, 'Configuração desconhecida') };
  });

  // The double quotes are part of the text, which makes it a valid JSON string.
  router.onOpen('GET /app/version', () => '"2.999.0"');
}

const VALUES: Readonly<Record<string, (world: World) => string>> = {
  API_URL: ({ address }) => `${address}/api`,
  // The receiver has to decode the Base64 first and parse the JSON after that.
  CONFIG_GENERAL: ({ address }) => Buffer.from(JSON.stringify(general(address))).toString('base64'),
  INTRO_VIDEO: ({ address }) => `${address}/files/videos/introducao.html`,
};

function general(address: string): object {
  return {
    API: { CDN: `${address}/files` },
    FIREBASE: { apiKey: 'local', databaseURL: `${address}?ns=pelomar`, authEmulatorUrl: address },
    APP: {
      PHOTO_LIBRARY_ALBUM_NAME: 'Pelomar',
      LINK_ITUNES: 'https://apps.example/pelomar',
      LINK_GOOGLE_PLAY: 'https://play.example/pelomar',
      LINK_CHAT: 'https://ajuda.pelomar.example',
    },
  };
}
