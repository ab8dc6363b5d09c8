/*
 * Builds a page for one row of unlisted shares, from the opening balance through purchases and
 * sales to the closing balance. The builder `holding` puts the name to two uses, the path of the
 * page and the start of the explanation's key, so renaming a page changes both. Details of a
 * purchase or a sale appear only when the number of shares acquired or transferred is above 0.
 */
import { explanation, greater, page, section, shownWhen, type Page } from '../define';
import { HeldUnlistedEqShrPrYrDtls as Shares } from './table-fields';

/** Returns the page for adding or editing a holding. The two pages differ only in the key of their explanation. */
export const holding = (name: string, mark: string): Page =>
  page(`general1_itr7/${name}`, {
    title: ['Unlisted equity shares of a company', 'किसी कंपनी के असूचीबद्ध इक्विटी शेयर'],
    row: Shares,
    body: [
      section('Company', 'कंपनी', Shares.NameOfCompany, Shares.CompanyType, Shares.PAN),
      section(
        'Shares and their cost',
        'शेयर और उनकी लागत',
        Shares.OpeningShares,
        Shares.OpeningCost,
        Shares.AcquiredShares,
        shownWhen(
          greater(Shares.AcquiredShares, 0),
          Shares.AcquiredOn,
          Shares.FaceValue,
          Shares.IssuePrice,
          Shares.PurchasePrice,
        ),
        Shares.TransferredShares,
        shownWhen(greater(Shares.TransferredShares, 0), Shares.SaleConsideration),
        Shares.ClosingShares,
        Shares.ClosingCost,
        explanation(
          `${name}_${mark}`,
          ['Which shares are unlisted?', 'कौन से शेयर असूचीबद्ध हैं?'],
          [
            'Equity shares of companies that no recognised stock exchange in India trades, private companies included.',
            'उन कंपनियों के इक्विटी शेयर जिनका भारत के किसी मान्यताप्राप्त स्टॉक एक्सचेंज में कारोबार नहीं होता, निजी कंपनियाँ भी।',
          ],
        ),
      ),
      Shares.Temp_NoOfShrClsngBal,
    ],
  });

/**
 * Here the explanation gets the key `add_unlisted_equity_itr7_text_14178`: name, underscore, mark.
 */
export default holding('add_unlisted_equity_itr7', 'text_14178');
