import { t } from '../brenn-core/translate';

export const PageNotFoundComponent = () => (
  <section class="screen">
    <h1>{t('There is no such page.')}</h1>
    <a href="/offline/index_page">{t('Home')}</a>
  </section>
);
