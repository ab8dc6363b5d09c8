import { switchImages } from '../../platform/theme';
import { onDesktop } from '../../platform/where';
import { gateway } from '../state';

/** On the portal, makes images follow the theme that is chosen there. */
export function darkImage(images: HTMLImageElement[]) {
  if (onDesktop()) return;
  gateway.brennUtilService.themeVal.subscribe((theme) => {
    if (!['D', 'L'].includes(theme)) return;
    switchImages(images, theme === 'D');
    if (images.length > 0) gateway.isDarkMode = theme === 'D';
  });
}
