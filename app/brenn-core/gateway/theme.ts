import { gateway } from './state';

/** An image's address in its dark or light variant: "Info_d.svg" and "Info.svg". Others have no variants. */
function themed(address: string, dark: boolean) {
  if (address.startsWith('data:')) return address;
  return address.replace(/([^/.]*?)(?:_d)?(\.[^/]+)$/, `$1${dark ? '_d' : ''}$2`);
}

function switchImages(images: Iterable<HTMLImageElement>, dark: boolean) {
  try {
    for (const image of images) {
      const address = image.getAttribute('src') ?? '';
      if (themed(address, dark) !== address) image.src = themed(address, dark);
    }
  } catch (error) {
    console.error('exception while switching images', error);
  }
}

/** Gives the images of a page that was just drawn the theme of the others. */
export const darkTheme = (page: ParentNode) =>
  switchImages(page.querySelectorAll('img'), gateway.themeControl);

export const triggerThemeImages = () => darkTheme(document);

export function themeChange() {
  gateway.themeControl = !gateway.themeControl;
  triggerThemeImages();
}

/** Among the portal's pages: lets these images follow the theme that is chosen there. */
export function darkImage(images: HTMLImageElement[]) {
  if (gateway.offlineFlag) return;
  gateway.brennUtilService.themeVal.subscribe((theme) => {
    if (theme) switchImages(images, theme === 'D');
    if (theme && images.length > 0) gateway.isDarkMode = theme === 'D';
  });
}
