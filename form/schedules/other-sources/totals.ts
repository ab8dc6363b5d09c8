import { formula } from '../../define';
import { IncOthThanOwnRaceHorse as Income, IncFromOwnHorse } from './fields';
import { NRIDTAADtlsSchOS1 } from './special-rate-fields';

/** All receipts of this head, each once. */
export const receipts = formula`${Income.GrossIncChrgblTaxAtAppRate} + ${Income.IncChrgblSplRates} - ${NRIDTAADtlsSchOS1.Item1} + ${IncFromOwnHorse.Receipts}`;
