import { portions } from '../../../law/year';
import {
  about,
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
import { PropertyDetails as Property } from './fields';
import { coOwnerChecks, propertyChecks, shareChecks } from './property-rules';

const { CoOwners, TenantDetails: Tenants } = Property;
const isLetOut = equal(Property.ifLetOut, 'Y');

const income = statement(
  'Income',
  'आय',
  line(
    '1k',
    Property.IncomeOfHP,
    through(
      (annualValue) => rounded(percentOf(Property.AssessePercentShareProp, annualValue)),
      line(
        '1f',
        Property.OwnShareOfBalance,
        line(
          '1e',
          Property.BalanceALV,
          line('1a', Property.AnnualLetableValue),
          minus(
            '1d',
            Property.TotalUnrealizedAndTax,
            onlyWhen(isLetOut, line('1b', Property.RentNotRealized)),
            line('1c', Property.LocalTaxes),
          ),
        ),
      ),
    ),
    minus(
      '1i',
      Property.TotalDeduct,
      line('1g', Property.ThirtyPercentOfBalance),
      line('1h', Property.IntOnBorwCap),
    ),
    through(
      (arrears) => formula`${arrears} - ${rounded(percentOf(portions.houseProperty, arrears))}`,
      line('1j', Property.ArrearsLess30Percent, line('', Property.ArrearsRentReceived)),
    ),
  ),
);

export default page('schedule_hp_itr7/Add_house_property_ITR7', {
  title: ['House property', 'गृह संपत्ति'],
  edit: 'schedule_hp_itr7/edit_house_property_itr7',
  row: Property,
  body: [
    section(
      'Where it is',
      'संपत्ति का स्थान',
      Property.AddrDetail,
      Property.CityOrTownOrDistrict,
      Property.StateCode,
      shownWhen(equal(Property.StateCode, '99'), Property.DummyForeignState),
      Property.CountryCode,
      shownWhen(
        equal(Property.CountryCode, '91'),
        lookUp(Property.PinCode, 'loadpincodeData', { state: [Property.StateCode, Property.Disp_StateCode] }),
      ),
      shownWhen(notEqual(Property.CountryCode, '91'), Property.ZipCode),
    ),
    section(
      'Who owns it',
      'संपत्ति का स्वामित्व',
      Property.PropertyOwner,
      Property.PropCoOwnedFlg,
      shownWhen(
        isYes(Property.PropCoOwnedFlg),
        Property.AssessePercentShareProp,
        rowsInEditor(about(CoOwners).title!, CoOwners),
        coOwnerChecks,
      ),
    ),
    section(
      'How it is used',
      'संपत्ति का उपयोग',
      Property.ifLetOut,
      shownWhen(
        isLetOut,
        rowsInEditor(about(Tenants).title!, Tenants, {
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
    Property.Tempbalanceasseseeshare,
    Property.Tempsumofcoownersshare,
    shareChecks,
  ],
});
