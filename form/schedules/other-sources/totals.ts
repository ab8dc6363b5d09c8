import { formula } from '../../define';
import { OtherSources, IncFromOwnHorse } from './fields';
import { NRIDTAADtlsSchOS1 } from './special-rate-fields';

/** All receipts of this head, each once. */
export const receipts = formula`${OtherSources.GrossIncChrgblTaxAtAppRate} + ${OtherSources.IncChrgblSplRates} - ${NRIDTAADtlsSchOS1.Item1} + ${IncFromOwnHorse.Receipts}`;
