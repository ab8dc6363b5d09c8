const ABROAD = '99';

/** The ids of the fields that show the dialling codes of an address abroad. */
const PLACES = {
  Phone_STDcode: 'corvaneqivcmp_textbox_51',
  Address_CountryCodeMobile: 'corvaneqivcmp_textbox_53',
  Address_CountryCodeMobileNoSec: 'corvaneqivcmp_dropdown_44',
};

function setStdCodeIfForeign() {
  if (String(window.getFormData('Address_StateCode', true)) !== ABROAD) return;
  for (const [key, id] of Object.entries(PLACES)) {
    const value = window.getFormData(key, true);
    const field = document.getElementById(id) as HTMLInputElement | null;
    if (value && field) field.value = String(value);
  }
}

export default () => ({ setStdCodeIfForeign });
