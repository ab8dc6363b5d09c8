import { signal } from '@preact/signals';

export const isDark = signal(false);

/**
 * The address of an image in its dark or light variant: "Info_d.svg" and "Info.svg". Embedded images have no variants.
 */
function themed(address: string, dark: boolean) {
  if (address.startsWith('data:')) return address;
  return address.replace(/([^/.]*?)(?:_d)?(\.[^/]+)$/, `$1${dark ? '_d' : ''}$2`);
}

export function switchImages(images: Iterable<HTMLImageElement>, dark: boolean) {
  try {
    for (const image of images) {
      const address = image.getAttribute('src') ?? '';
      if (themed(address, dark) !== address) image.src = themed(address, dark);
    }
  } catch (error) {
    console.error('exception while switching images', error);
  }
}
