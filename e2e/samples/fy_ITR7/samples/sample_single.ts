/*
 * Defines a page of single fields in three sections: texts and figures, dates, and choices. Two
 * fields depend on the answer about income from abroad: a Yes opens the country and shows the
 * tick. Going on asks for a validated page, going back for a saved one, and cancelling names
 * neither condition.
 */
import { explanation, isYes, openWhen, page, section, shownWhen, to } from '../../../../form/define';
import { Sample } from './fields';

export default page('samples/sample_single', {
  title: ['Sample: fields', 'नमूना: फ़ील्ड'],
  help: ['One field of every kind.', 'हर प्रकार का एक फ़ील्ड।'],
  body: [
    section(
      'Texts and figures',
      'पाठ और आँकड़े',
      Sample.Name,
      Sample.Purpose,
      Sample.PAN,
      Sample.Amt,
      Sample.Loss,
      Sample.Price,
      Sample.Share,
      Sample.Members,
    ),
    section('Dates', 'तारीखें', Sample.From, Sample.To, Sample.DispTo),
    section(
      'Choices',
      'विकल्प',
      Sample.Account,
      Sample.Company,
      Sample.Abroad,
      openWhen(isYes(Sample.Abroad), Sample.Country),
      shownWhen(isYes(Sample.Abroad), Sample.Agreed),
      explanation(
        'sample_help',
        ['What counts as abroad?', 'विदेश क्या है?'],
        ['Every other country.', 'हर अन्य देश।'],
      ),
    ),
  ],
  leave: {
    next: to('sample_tables', 'validated'),
    back: to('select_schedule_7', 'saved'),
    cancel: to('select_schedule_7'),
  },
});
