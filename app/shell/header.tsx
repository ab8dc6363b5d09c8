/*
 * Draws the bar at the top and connects its controls to state that lives elsewhere: the contents
 * panel, the theme, the language and the network check. Each part reads the signals it shows while
 * it renders, so a change of one of them redraws it without props being passed down. Going home
 * takes the same way out as the table of contents, through leaveFor, so a return page on view can
 * save its input first.
 */
import { yearSpan } from '../../law/year';
import { Icon, IconButton } from '../brenn-core/dialogs/icons';
import { openNSDLUrl } from '../brenn-core/gateway/outside';
import { gateway } from '../brenn-core/gateway/state';
import { fullNameOf, panOf } from '../brenn-core/gateway/taxpayer';
import { environment } from '../brenn-core/platform/environment';
import { url } from '../brenn-core/platform/router';
import { headerName } from '../brenn-core/platform/where';
import { ofReturn } from '../brenn-core/return/return-state';
import { language, setLanguage, t, type Language } from '../brenn-core/texts/translate';
import { contentsOpen } from './contents';
import { decreaseFont, normalFont, themeChange } from './display';
import { leaveFor } from './leave';
import { online } from './network';
import { SaveState } from './save-state';

interface Props {
  isReturnPage: boolean;
  hasContents: boolean;
}

/**
 * The header: the name of the program, the open return and whether it is saved, and the settings for text size, colours
 * and language.
 */
export function page_headerComponent({ isReturnPage, hasContents }: Props) {
  const utilityHeading = headerName();
  return (
    <header id="page_header">
      {hasContents && (
        <IconButton
          label="Contents of the return"
          class="contents-toggle"
          aria-expanded={contentsOpen.value}
          aria-controls="contents"
          onClick={() => (contentsOpen.value = !contentsOpen.value)}
        >
          <Icon name="list" />
        </IconButton>
      )}
      <a class="home-link" href="/offline/index_page" onClick={goHome} title={t('Home')}>
        <Icon name="home" />
        <span class="visually-hidden">{t('Home')}</span>
        <span class="utility-name">{t(utilityHeading)}</span>
      </a>
      {isReturnPage && <OpenReturn />}
      <div class="header-tools">
        <NetworkMark />
        <IconButton label="Smaller text" class="smaller-text" onClick={decreaseFont} />
        <IconButton label="Usual text size" class="usual-text" onClick={normalFont} />
        <IconButton label="Dark colours" aria-pressed={gateway.themeControl} onClick={themeChange}>
          <Icon name={gateway.themeControl ? 'sun' : 'moon'} />
        </IconButton>
        <LanguageChoice />
        <HelpLink utilityHeading={utilityHeading} />
      </div>
    </header>
  );
}

/**
 * On the home screen the click is still cancelled, since following the link would reload the
 * program. The route in url has a leading slash, the path given to leaveFor has none.
 */
function goHome(event: MouseEvent) {
  event.preventDefault();
  if (url.value === '/offline/index_page') return;
  leaveFor('offline/index_page');
}

/**
 * These three are made once for the module and read through their value in OpenReturn, so every
 * render uses the same ones.
 */
const name = ofReturn(fullNameOf);
const pan = ofReturn(panOf);
/**
 * A return without a year hands yearSpan an empty string, not the text "undefined".
 */
const year = ofReturn((data) => yearSpan(String(data.ITR_Form_Ass_Year ?? '')));

/** The taxpayer whose return is open. It is always shown, so that nobody enters data into the wrong return. */
function OpenReturn() {
  return (
    <p class="open-return">
      <span class="open-return-name">{name.value || t('Name not filled yet')}</span>
      <span class="open-return-pan">{pan.value}</span>
      <span class="open-return-year">{t('AY {year}', { year: year.value })}</span>
      <SaveState />
    </p>
  );
}

function NetworkMark() {
  // Until a first check has given a result, neither mark is shown, so the header claims nothing it
  // does not know.
  if (online.value === undefined) return null;
  return online.value ? (
    <span id="online" class="network-mark">
      {t('Online')}
    </span>
  ) : (
    <span id="offline" class="network-mark">
      {t('Offline')}
    </span>
  );
}

/**
 * The names of the languages are not translated, so readers find their own whichever is set; the
 * lang attribute lets a screen reader pronounce the Hindi one properly.
 */
function LanguageChoice() {
  return (
    <select
      name="language"
      class="form-select form-select-sm"
      aria-label={t('Language')}
      value={language.value}
      onChange={({ currentTarget }) => setLanguage(currentTarget.value as Language)}
    >
      <option value="en">English</option>
      <option value="hi" lang="hi">
        हिन्दी
      </option>
    </select>
  );
}

function HelpLink({ utilityHeading }: { utilityHeading: string }) {
  const { masterURL } = environment.master;
  // The comparison is with the untranslated name, so the choice of language does not affect it.
  // Without a master address there is nothing to link to.
  if (utilityHeading === 'Utility(ITR 1&4)' || !masterURL) return null;
  const helpUrl = `${masterURL}/brennportal/help`;
  const open = (event: MouseEvent) => {
    event.preventDefault();
    void openNSDLUrl(helpUrl);
  };
  return (
    <a class="nav-link" href={helpUrl} onClick={open}>
      {t('Help')}
    </a>
  );
}
