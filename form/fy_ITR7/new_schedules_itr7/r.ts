import { amount, entity } from '../../define';

const PLACE = 'ITRForm7.ScheduleR';

export const CorpusOutOfDonation = entity('CorpusOutOfDonation', `${PLACE}.CorpusOutOfDonation`, {
  ClosingBalanceSchJ: amount(
    'Closing balance as per Schedule J: donations for the renovation or repair of places notified under section 80G(2)(b)',
    'अनुसूची जे के अनुसार अंतिम शेष: धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के नवीकरण या मरम्मत के लिए संदान',
  ),
  Purchase: amount(
    'Purchase of assets out of corpus: donations for notified places',
    'कॉर्पस में से आस्तियों का क्रय: अधिसूचित स्थानों के लिए संदान',
  ),
  Depreciation: amount('Depreciation: donations for notified places', 'अवक्षयण: अधिसूचित स्थानों के लिए संदान'),
  AnyOtherReason: amount(
    'Any other reason: donations for notified places',
    'कोई अन्य कारण: अधिसूचित स्थानों के लिए संदान',
    { signed: true },
  ),
  ClosingBalance: amount(
    'Closing balance as per balance sheet: donations for notified places',
    'तुलनपत्र के अनुसार अंतिम शेष: अधिसूचित स्थानों के लिए संदान',
  ),
});

export const OtherCorpusReceived = entity('OtherCorpusReceived', `${PLACE}.OtherCorpusReceived`, {
  ClosingBalanceSchJ: amount(
    'Closing balance as per Schedule J: other corpus received on or after 01.04.2021',
    'अनुसूची जे के अनुसार अंतिम शेष: 1 अप्रैल 2021 को या उसके बाद प्राप्त अन्य कॉर्पस',
  ),
  Purchase: amount(
    'Purchase of assets out of corpus: other corpus received',
    'कॉर्पस में से आस्तियों का क्रय: प्राप्त अन्य कॉर्पस',
  ),
  Depreciation: amount('Depreciation: other corpus received', 'अवक्षयण: प्राप्त अन्य कॉर्पस'),
  AnyOtherReason: amount('Any other reason: other corpus received', 'कोई अन्य कारण: प्राप्त अन्य कॉर्पस', {
    signed: true,
  }),
  ClosingBalance: amount(
    'Closing balance as per balance sheet: other corpus received',
    'तुलनपत्र के अनुसार अंतिम शेष: प्राप्त अन्य कॉर्पस',
  ),
});

export const CorpOthThan = entity('CorpOthThan', `${PLACE}.CorpOthThan`, {
  ClosingBalanceSchJ: amount(
    'Closing balance as per Schedule J: corpus other than these two',
    'अनुसूची जे के अनुसार अंतिम शेष: पहले दो प्रकारों से भिन्न कॉर्पस',
  ),
  Purchase: amount(
    'Purchase of assets out of corpus: corpus other than these two',
    'कॉर्पस में से आस्तियों का क्रय: पहले दो प्रकारों से भिन्न कॉर्पस',
  ),
  Depreciation: amount('Depreciation: corpus other than these two', 'अवक्षयण: पहले दो प्रकारों से भिन्न कॉर्पस'),
  AnyOtherReason: amount(
    'Any other reason: corpus other than these two',
    'कोई अन्य कारण: पहले दो प्रकारों से भिन्न कॉर्पस',
    { signed: true },
  ),
  ClosingBalance: amount(
    'Closing balance as per balance sheet: corpus other than these two',
    'तुलनपत्र के अनुसार अंतिम शेष: पहले दो प्रकारों से भिन्न कॉर्पस',
  ),
});
