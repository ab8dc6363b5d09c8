/*
 * Builds the home screen from the two record lists, the save state and what is known about the
 * data folder. The lists are taken once when the screen opens, so records loaded during the start
 * show at once while an effect fetches them afresh. Their signals then redraw the screen, which
 * shows either the lists in use or a card that invites the user to begin.
 */
import { useEffect, useMemo } from 'preact/hooks';
import { saveState } from '../../brenn-core/gateway/drafts';
import { filingsNoted } from '../../brenn-core/gateway/known-filings';
import type { Strangers } from '../../brenn-core/gateway/records';
import { environment } from '../../brenn-core/platform/environment';
import { useFrozenWhilePressed } from '../../brenn-core/platform/pressing';
import { navigate } from '../../brenn-core/platform/router';
import { getItrInfo, homeHeading } from '../../brenn-core/platform/where';
import { forScripts } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { Screen } from '../../shell/screen';
import { takeLists } from './lists';
import { Records, takeFocus } from './record-list';

/** Notices about files in the data folder that the program cannot use. */
function FolderNotices({ strangers }: { strangers?: Strangers }) {
  const { lockedReturns, unreadableTables, assessmentYear } = environment;
  // One name containing `.draft`, in upper or lower case, is enough for the sample name to end in
  // `_itr7.draft`; otherwise it ends in `_.prefill`. Before the list has replied, `strangers` is
  // undefined and the notice about these files is left out.
  const hasDraft = strangers?.names.some((name) => /\.draft/i.test(name));
  return (
    <>
      {lockedReturns.length > 0 && (
        <p class="alert alert-warning" role="alert">
          {t(
            'These returns were stored with another key: {pans}. Copy the file draft.key that belongs to them beside yours under another name, such as office.key, and start the program again.',
            { pans: lockedReturns.join(', ') },
          )}
        </p>
      )}
      {unreadableTables.map((file) => (
        <p key={file} class="alert alert-warning" role="alert">
          {t("Your own list {file} can't be read. The program uses its own instead.", { file })}
        </p>
      ))}
      {!!strangers?.names.length && (
        <p class="alert alert-warning">
          {t(
            'The folder {folder} also holds files that are not named as returns are: {files}. To open one, name it like {name}. Move out of the folder what has that name already, and what you do not need there.',
            {
              files: strangers.names.join(', '),
              name: `AAATA1234C_${assessmentYear}_${hasDraft ? 'itr7.draft' : '.prefill'}`,
              folder: strangers.folder,
            },
          )}
        </p>
      )}
    </>
  );
}

/**
 * Appears either in the screen's heading or in the card for an empty home screen, never in both,
 * because their conditions exclude each other. Only the one in the card asks for the focus.
 */
const NewReturn = ({ isFirst = false }) => (
  <button
    ref={isFirst ? takeFocus : undefined}
    autofocus={isFirst}
    type="button"
    class="btn btn-primary"
    onClick={() => navigate('offline/prefil_returns')}
  >
    {t('New return')}
  </button>
);

/** The home screen: the stored drafts and pre-fills, and the way to a new return. */
export function IndexComponent() {
  // Must run only once for each opening: `takeLists` gives away the preloaded lists and makes new,
  // empty ones on the next call, so calling it on each render would lose the records and the
  // filter choices.
  const lists = useMemo(takeLists, []);
  const save = useFrozenWhilePressed(saveState.value);
  useEffect(() => {
    forScripts.temp_isUploadJSON = false;
  }, []);
  // The lists are loaded again after each save and each reply of the portal, since both may arrive while this screen is
  // open.
  useEffect(() => lists.forEach((list) => void list.load()), [save.is, filingsNoted.value]);
  // A list without records is hidden, unless it is empty only because of its filter.
  const used = lists.filter(({ records, filtered }) => records.value?.length !== 0 || filtered.value);

  // A list that has not loaded yet has undefined records, and as that is not a length of 0, it
  // counts as used. The card for an empty home screen therefore waits until both lists have
  // replied without records: with drafts still loading and no pre-fills, `used` holds the drafts
  // alone. The notices read `lists[0]`, which is the list of drafts, even when that list is
  // hidden.
  return (
    <Screen label="Home" title={homeHeading()} action={used.length > 0 && <NewReturn />}>
      {getItrInfo() && (
        <p class="screen-help">
          {t(
            'In an income-tax return you report to the tax department what you earned in a year. The forms are ITR 1, ITR 2, ITR 3 and ITR 4.',
          )}
        </p>
      )}
      {save.is === 'failed' && (
        <p class="alert alert-warning" role="alert">
          {t('Not saved: {reason}', { reason: save.reason })}
        </p>
      )}
      <FolderNotices strangers={lists[0].strangers.value} />
      {used.length === 0 && (
        <div class="card home-empty">
          <h2>{t('No return is stored on this machine yet.')}</h2>
          <p>
            {t('Begin from pre-filled data, from a draft, or with a PAN alone. What you type is saved here.')}
          </p>
          <NewReturn isFirst />
        </div>
      )}
      {used.map((list, i) => (
        <Records key={list.name} list={list} isFirst={i === 0} />
      ))}
    </Screen>
  );
}
