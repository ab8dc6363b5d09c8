import { switchImages } from '../platform/theme';
import { gateway } from './state';

/** Gives the images of a page that was just drawn the theme of the others. */
export const darkTheme = (page: ParentNode) =>
  switchImages(page.querySelectorAll('img'), gateway.themeControl);

export const triggerThemeImages = () => darkTheme(document);

export function themeChange() {
  gateway.themeControl = !gateway.themeControl;
  triggerThemeImages();
}
