/*
 * Offers the ways to begin a new return and goes to the route of the chosen one. The open return
 * is closed as the screen appears. The chosen route is kept in a signal, and submitting the form
 * sets the import flags in the shared return state before it navigates.
 */
import { useSignal } from '@preact/signals';
import { useLayoutEffect } from 'preact/hooks';
import { hasPortal } from '../brenn-core/gateway/login';
import { navigate } from '../brenn-core/platform/router';
import { forScripts, state } from '../brenn-core/return/return-state';
import { t } from '../brenn-core/texts/translate';
import { closeReturn } from './one-window';
import { Exits, StartScreen } from './start-screen';

/**
 * Named because `proceed` compares the choice with it to set `state.importdraft`.
 */
const DRAFT_IMPORT = 'offline/import_draft_ITR_filled_online';
const DOWNLOAD = 'offline/download_your_pre_filled_data';

/**
 * Shown in this order, and the first one gets the focus. A route is the value of its radio button,
 * its key and the target of the navigation, so no two entries may share one.
 */
const starts = [
  {
    route: 'offline/import_pre_filled_checkexists',
    title: 'Import pre-filled data from a file',
    help: 'You have the JSON file with the pre-filled data of the portal.',
  },
  {
    route: DOWNLOAD,
    title: 'Download pre-filled data from the portal',
    help: 'You log in to the portal; its data fill the first pages.',
  },
  {
    route: DRAFT_IMPORT,
    title: 'Import a draft filled on the portal',
    help: 'You have the JSON file of a return that was begun elsewhere, and go on with it here.',
  },
  {
    route: 'offline/new_return',
    title: 'Begin with a PAN only',
    help: 'Nothing is filled in. You need no file and no login.',
  },
];

/**
 * Replaces the help of the download when `hasPortal` is false, so that the disabled choice tells
 * the user what to do instead.
 */
const WITHOUT_PORTAL =
  'This program works without the portal. Download the file on the portal’s website, then import it from here.';

/** The choice of how to begin a new return. */
export function PrefillReturnsComponent() {
  // Empty until the user chooses; until then the button to continue is disabled.
  const navigationPath = useSignal('');
  const canStart = (route: string) => route !== DOWNLOAD || hasPortal();
  // Closes the open return, which is stored as a draft, before any of its data can get into the new one.
  useLayoutEffect(closeReturn, []);

  function proceed(event: Event) {
    event.preventDefault();
    if (!navigationPath.value) return;
    // Reset for whichever way is chosen, so that a flag left from an earlier attempt does not
    // reach the scripts of this return.
    Object.assign(forScripts, { DownloadPrefilled: false, importPrefilled: false });
    // Assigned for the other choices too: a user who first took the draft import, came back and
    // chose the PAN only gets false here. It is set before navigating, so that the next screen
    // finds it.
    state.importdraft = navigationPath.value === DRAFT_IMPORT;
    navigate(navigationPath.value);
  }

  return (
    <StartScreen label="Prefil-Return" title="New return" way={[]}>
      <form onSubmit={proceed}>
        <fieldset class="starts">
          <legend>{t('How do you want to begin?')}</legend>
          {starts.map(({ route, title, help }, i) => (
            <label key={route} class="start card">
              <input
                type="radio"
                class="form-check-input"
                name="navigationPath"
                autofocus={i === 0}
                value={route}
                disabled={!canStart(route)}
                checked={navigationPath.value === route}
                onChange={() => (navigationPath.value = route)}
              />
              <span>
                <strong>{t(title)}</strong>
                <small>{t(canStart(route) ? help : WITHOUT_PORTAL)}</small>
              </span>
            </label>
          ))}
        </fieldset>
        <Exits back="offline/index_page" disabled={!navigationPath.value} />
      </form>
    </StartScreen>
  );
}
