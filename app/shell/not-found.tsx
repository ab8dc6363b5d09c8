/*
 * Gives an unknown address a screen with a way home.
 */
import { Screen } from './screen';

export const PageNotFoundComponent = () => (
  <Screen label="page-not-found" title="There is no such page." way={[['offline/index_page', 'Home']]} />
);
