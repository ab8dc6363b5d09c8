/*
 * Renders a footer without any state; its licences link opens in a new tab, so the program's page
 * stays open with its input.
 */
import { t } from '../brenn-core/texts/translate';

export const page_footerComponent = () => (
  <footer class="footerBackground">
    <div class="container">
      <p>
        {t(
          'Your data stay on this machine until you submit the return yourself. You are responsible for what the return says; check it before you file it.',
        )}{' '}
        <a href="/assets/licences.txt" target="_blank">
          {t('Licences of the fonts and libraries')}
        </a>
      </p>
    </div>
  </footer>
);
