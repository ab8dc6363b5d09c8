import { heard } from '../../../../engine/members';
import { loadOnce } from '../../platform/assets';
import { optionsOf, type Security, type ShownOption } from '../../return/options';
import { securitiesFound } from '../../pages/page-events';
import { gateway, placeholder } from '../state';

/** The list of securities: the program's own, or the file with which the user has replaced it. */
const securities = () => loadOnce<Security[]>('json/isin.json');

/**
 * The securities whose name begins with the typed text. For fewer than three characters the last result is returned.
 */
export function searchIsin(text: string): Security[] | undefined {
  if (gateway.isinDropdownData.length === 0)
    gateway.isinDropdownData = optionsOf('securities').map(({ valueField, displayField }) => ({
      isin_cd: valueField,
      isin_desc: displayField,
    }));
  if (text?.length > 2) {
    const beginning = text.trim().toUpperCase();
    gateway.filterdIsin = gateway.isinDropdownData.filter(({ isin_desc }) =>
      isin_desc.toUpperCase().startsWith(beginning),
    );
  }
  return gateway.filterdIsin;
}

/**
 * Finds the securities whose ISIN begins with the typed code. They are announced by the event `securitiesFound`,
 * together with the object that has requested them.
 */
export const getIsin = heard(async (code: string, asked: object) => {
  const listed = await securities();
  const options = listed
    .filter(({ isin_cd }) => isin_cd.startsWith(code.toUpperCase()))
    .map(({ isin_cd, isin_desc }): ShownOption => ({ valueField: isin_cd, displayField: isin_desc }));
  securitiesFound.announce(options.length > 0 ? [placeholder, ...options] : [], asked);
});
