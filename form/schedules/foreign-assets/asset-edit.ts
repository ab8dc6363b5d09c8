/*
 * Derives the edit page from the add page, with the payer's ZIP code moved to the front.
 */
import { variantOf } from '../../define';
import add from './asset';
import { DetailsOfOthSourcesIncOutsideIndia as Source, sourceOfIncome } from './others';

/**
 * The slice drops exactly one element, so sourceOfIncome has to stay last in the add page's body.
 */
export default variantOf(add, 'schedule_fa_itr7/edit_fa_itr7', {
  body: [
    ...add.body.slice(0, -1),
    sourceOfIncome(Source.ZipCode, Source.NameOfPerson, Source.AddressOfPerson),
  ],
});
