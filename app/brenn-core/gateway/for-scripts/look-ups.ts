import { loadOnce } from '../../platform/assets';
import { optionsOf, type Security, type ShownOption } from '../../return/options';
import { t } from '../../texts/translate';
import { securitiesFound } from '../../pages/page-events';
import { gateway } from '../state';

/** The listed securities; the user's own list may take the place of the program's. */
const securities = () => loadOnce<Security[]>('json/isin.json');

/** The securities whose name begins as typed; fewer than three characters leave the last finding. */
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

/** Offers the names of the securities whose ISIN begins as typed to the one who asks. */
export async function getIsin(code: string, asked: object) {
  const listed = await securities();
  const options = listed
    .filter(({ isin_cd }) => isin_cd.startsWith(code.toUpperCase()))
    .map(({ isin_cd, isin_desc }): ShownOption => ({ valueField: isin_cd, displayField: isin_desc }));
  const placeholder = { valueField: 'select', displayField: t('Select') };
  securitiesFound.announce(options.length > 0 ? [placeholder, ...options] : [], asked);
}
