import { CONFIG } from '@/config/config';

/** A picture of the sample company: "photos/window-1", "avatars/3". */
export function samplePhoto(name: string): string {
  return `${CONFIG.API.CDN}/${name}.jpg`;
}
