import { DOCUMENT } from '@angular/common';
import {
  type EnvironmentProviders,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { ModalController } from '@ionic/angular/modal-controller';
// In the version that `@ionic/angular` brings: an entry of its own in package.json could install a second one.
import { type IonicConfig, initialize, setAssetPath as setKitAssetPath } from '@ionic/core/components';
import { addIcons, setAssetPath } from 'ionicons/components';

interface KitConfig extends IonicConfig {
  /** Pages and dialogs get their parameters as signal inputs. */
  readonly useSetInputAPI: boolean;
}

/**
 * Starts the user interface kit. Its own `provideIonicAngular` does the same and brings its router along,
 * which makes the first page a tenth heavier and is never used here.
 */
export function provideKit(config: KitConfig): EnvironmentProviders {
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    AngularDelegate,
    ModalController,
    provideAppInitializer(() => {
      inject(DOCUMENT).documentElement.classList.add('ion-ce');
      initialize(config);
      // An icon that is placed by its name is fetched from the folder "svg" there. Ionic carries a copy of
      // `ion-icon` for its own parts, and whichever of the two is loaded first draws all icons.
      setAssetPath(document.baseURI);
      setKitAssetPath(document.baseURI);
    }),
  ]);
}

/** Brings the drawings of the icons, which would come one by one otherwise. */
export async function fetchIcons(): Promise<void> {
  addIcons(await import('@/icons/kit-icons'));
}
