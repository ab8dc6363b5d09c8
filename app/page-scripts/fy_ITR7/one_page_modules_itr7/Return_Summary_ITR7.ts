import type { Row } from '../../../../engine/context';
import { guarded } from '../../../../engine/members';
import { all, inside, keyOf, setShown } from '../../../behaviour/elements';

/**
 * Finds the row of Schedule TR for the country of a row in Schedule FSI. Returns the index of the last such row or, if
 * there is none, the given index.
 */
const compareFieldsAndSendIndex = (index: number): number => indexInTR(index) ?? index;

const indexInTR = guarded(undefined, (index: number): number | undefined => {
  const { ScheduleFSIDtls, ScheduleTR = [] } = window.formData as Record<string, Row[]>;
  const row = ScheduleFSIDtls[index];
  if (!row) return undefined;
  const country = row.ScheduleFSIDtls_CountryName ?? null;
  const found = ScheduleTR.findLastIndex((relief) => (relief.ScheduleTR_CountryName ?? null) === country);
  return found === -1 ? undefined : found;
});

/** Shows the slash between a PAN and an Aadhaar number only if both are known. */
const showHideSlash = guarded(undefined, () => {
  for (const pair of all('.slash_div')) {
    const numbers = ['.slash_pan', '.slash_adhar'].map((number) => inside(pair, number)[0]);
    const areBoth = numbers.every((number) => number && window.formData[keyOf(number)]);
    setShown(inside(pair, '.slash'), areBoth);
  }
});

const WITH_PROVISO = ['11', '23CIV', '23CV', '23CVI', '23CVIA'];
const ANSWERS = [
  'Clause15Sec2ProvisioFlag',
  'SubClauseiSec12AViolateFlag',
  'SubClauseiiSec12AViolateFlag',
  'SubSec1Sec12AViolateFlag',
];

/**
 * Removes the answers to the questions about provisos, if the claimed exemption has no provisos or the question before
 * them is answered No.
 */
const setNullToOtherDetailsFor7Ents = guarded(undefined, () => {
  const { FilingStatus_SecExemptionClaimed: section, SecPrivisoSec10of23COr130f10Flag: flag } =
    window.formData;
  if (WITH_PROVISO.includes(String(section)) && flag !== 'N') return;
  for (const answer of ANSWERS)
    Object.assign(window.formData, { [answer]: null, [`OtherDetailsFor7_${answer}`]: null });
});

export default () => ({ compareFieldsAndSendIndex, showHideSlash, setNullToOtherDetailsFor7Ents });
