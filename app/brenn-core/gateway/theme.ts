import { switchImages } from '../platform/theme';
import { gateway } from './state';

/** Applies the current theme to the images of a new page. */
export const darkTheme = (page: ParentNode) =>
  switchImages(page.querySelectorAll('img'), gateway.themeControl);

export const triggerThemeImages = () => darkTheme(document);

export function themeChange() {
  gateway.themeControl = !gateway.themeControl;
  triggerThemeImages();
}
