import { portions } from '../../../law/year';
import {
  infoOf,
  equal,
  formula,
  isYes,
  line,
  lookUp,
  minus,
  notEqual,
  onlyWhen,
  page,
  percentOf,
  rounded,
  rowsInEditor,
  section,
  shownWhen,
  statement,
  through,
} from '../../define';
import { Houses } from './fields';
import { coOwnerChecks, propertyChecks, shareChecks } from './property-rules';
import { COUNTRY } from '../../options/countries';
import { STATE } from '../../options/states';

const { CoOwners, TenantDetails: Tenants } = Houses;
const isLetOut = equal(Houses.ifLetOut, 'Y');

const income = statement(
  'Income',
  'आय',
  line(
    '1k',
    Houses.IncomeOfHP,
    through(
      (annualValue) => rounded(percentOf(Houses.AssessePercentShareProp, annualValue)),
      line(
        '1f',
        Houses.OwnShareOfBalance,
        line(
          '1e',
          Houses.BalanceALV,
          line('1a', Houses.AnnualLetableValue),
          minus(
            '1d',
            Houses.TotalUnrealizedAndTax,
            onlyWhen(isLetOut, line('1b', Houses.RentNotRealized)),
            line('1c', Houses.LocalTaxes),
          ),
        ),
      ),
    ),
    minus(
      '1i',
      Houses.TotalDeduct,
      line('1g', Houses.ThirtyPercentOfBalance),
      line('1h', Houses.IntOnBorwCap),
    ),
    through(
      (arrears) => formula`${arrears} - ${rounded(percentOf(portions.houseProperty, arrears))}`,
      line('1j', Houses.ArrearsLess30Percent, line('', Houses.ArrearsRentReceived)),
    ),
  ),
);

export default page('schedule_hp_itr7/Add_house_property_ITR7', {
  title: ['House property', 'गृह संपत्ति'],
  edit: 'schedule_hp_itr7/edit_house_property_itr7',
  row: Houses,
  body: [
    section(
      'Where it is',
      'संपत्ति का स्थान',
      Houses.AddrDetail,
      Houses.CityOrTownOrDistrict,
      Houses.StateCode,
      shownWhen(equal(Houses.StateCode, STATE.abroad), Houses.DummyForeignState),
      Houses.CountryCode,
      shownWhen(
        equal(Houses.CountryCode, COUNTRY.india),
        lookUp(Houses.PinCode, 'loadpincodeData', { state: [Houses.StateCode, Houses.Disp_StateCode] }),
      ),
      shownWhen(notEqual(Houses.CountryCode, COUNTRY.india), Houses.ZipCode),
    ),
    section(
      'Who owns it',
      'संपत्ति का स्वामित्व',
      Houses.PropertyOwner,
      Houses.PropCoOwnedFlg,
      shownWhen(
        isYes(Houses.PropCoOwnedFlg),
        Houses.AssessePercentShareProp,
        rowsInEditor(infoOf(CoOwners).title!, CoOwners),
        coOwnerChecks,
      ),
    ),
    section(
      'How it is used',
      'संपत्ति का उपयोग',
      Houses.ifLetOut,
      shownWhen(
        isLetOut,
        rowsInEditor(infoOf(Tenants).title!, Tenants, {
          columns: [Tenants.NameofTenant, Tenants.PANofTenant, Tenants.MaskedAadhaarofTenant],
          elements: [
            Tenants.NameofTenant,
            Tenants.PANofTenant,
            Tenants.AadhaarofTenant,
            Tenants.PANTANofTenant,
          ],
        }),
      ),
    ),
    income,
    propertyChecks,
    Houses.Tempbalanceasseseeshare,
    Houses.Tempsumofcoownersshare,
    shareChecks,
  ],
});
