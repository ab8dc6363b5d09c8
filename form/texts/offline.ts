import type { Text } from '../define';

/** Landing, home, and the screens on which a return begins. */
export default [
  [
    'The income-tax return of trusts, institutions and political parties',
    'न्यासों, संस्थाओं और राजनीतिक दलों की आयकर विवरणी',
  ],
  ['Assessment year {year}', 'निर्धारण वर्ष {year}'],
  ['Version {version}', 'संस्करण {version}'],
  ['error in getting version', 'संस्करण का पता नहीं चला'],
  ['This is the newest version.', 'यह नवीनतम संस्करण है।'],
  ['As far as the program knows, this is the newest version.', 'जहाँ तक प्रोग्राम को पता है, यह नवीनतम संस्करण है।'],
  ['A newer version is ready for you.', 'आपके लिए नया संस्करण उपलब्ध है।'],
  ['Update and restart', 'अपडेट करके फिर से शुरू करें'],
  ['Your download is in progress. Please wait...', 'डाउनलोड चल रहा है। कृपया प्रतीक्षा करें...'],
  ['Download completed.', 'डाउनलोड पूरा हुआ।'],
  ['Estimated time:', 'अनुमानित समय:'],
  ['Speed:', 'गति:'],
  [
    'The update failed. This version keeps working; please try again later.',
    'अपडेट नहीं हो सका। यह संस्करण काम करता रहेगा; कृपया बाद में फिर से प्रयास करें।',
  ],

  ['Your returns', 'आपकी विवरणियाँ'],
  ['New return', 'नई विवरणी'],
  [
    'In an income-tax return you report to the tax department what you earned in a year. The forms are ITR 1, ITR 2, ITR 3 and ITR 4.',
    'आयकर विवरणी में आप कर विभाग को बताते हैं कि एक वर्ष में आपकी आय कितनी थी। प्रपत्र आईटीआर 1, आईटीआर 2, आईटीआर 3 और आईटीआर 4 हैं।',
  ],
  ['No return is stored on this machine yet.', 'इस कंप्यूटर पर अभी कोई विवरणी नहीं है।'],
  [
    'Begin from pre-filled data, from a draft, or with a PAN alone. What you type is saved here.',
    'पहले से भरे डेटा से, ड्राफ़्ट से या केवल पैन से शुरू करें। आप जो लिखते हैं, वह यहीं सहेजा जाता है।',
  ],
  [
    'The list could not be loaded. What is stored stays as it is.',
    'सूची लोड नहीं हो सकी। जो सहेजा हुआ है, वह जैसा था वैसा ही है।',
  ],
  ['Try again', 'फिर से प्रयास करें'],
  ['Drafts', 'ड्राफ़्ट'],
  ['Pre-filled data', 'पहले से भरा डेटा'],
  ['No Drafts Available', 'कोई ड्राफ़्ट उपलब्ध नहीं'],
  ['No Prefills Available', 'पहले से भरा कोई डेटा उपलब्ध नहीं'],
  ['PAN or name', 'पैन या नाम'],
  ['Search the drafts', 'ड्राफ़्ट खोजें'],
  ['Search the pre-filled data', 'पहले से भरा डेटा खोजें'],
  ['{number} results found', '{number} परिणाम मिले'],
  ['Show more', 'और दिखाएँ'],
  ['Filter', 'छाँटें'],
  ['Apply', 'लागू करें'],
  ['Form', 'प्रपत्र'],
  ['Assessment Year is Required', 'निर्धारण वर्ष आवश्यक है'],
  ['Assessment Year Required', 'निर्धारण वर्ष चुनना आवश्यक है'],
  ['Filing type is Required', 'प्रपत्र का प्रकार आवश्यक है'],
  ['Last Saved', 'पिछली बार सहेजा'],
  ['Begin the return', 'विवरणी शुरू करें'],
  ['Delete this draft?', 'यह ड्राफ़्ट हटाएँ?'],
  ['Delete these pre-filled data?', 'पहले से भरा यह डेटा हटाएँ?'],
  ['{record}: this cannot be undone.', '{record}: हटाने के बाद इसे वापस नहीं लाया जा सकता।'],
  ['The record could not be deleted.', 'अभिलेख हटाया नहीं जा सका।'],
  [
    'This return is open in another window. Go on there, or close that window first.',
    'यह विवरणी दूसरी विंडो में खुली है। वहीं आगे बढ़ें, या पहले वह विंडो बंद करें।',
  ],
  ['This record could not be opened. It stays as it is.', 'यह अभिलेख खोला नहीं जा सका। वह जैसा था वैसा ही है।'],

  ['How do you want to begin?', 'आप कैसे शुरू करना चाहते हैं?'],
  ['Import pre-filled data from a file', 'पहले से भरा डेटा फ़ाइल से लें'],
  [
    'You have the JSON file with the pre-filled data of the portal.',
    'आपके पास पोर्टल के पहले से भरे डेटा की JSON फ़ाइल है।',
  ],
  ['Download pre-filled data from the portal', 'पहले से भरा डेटा पोर्टल से डाउनलोड करें'],
  [
    'You log in to the portal; its data fill the first pages.',
    'आप पोर्टल पर लॉग इन करते हैं; उसके डेटा से पहले पृष्ठ भर जाते हैं।',
  ],
  [
    'This program works offline. Download the file on the website of the portal, then import it from here.',
    'यह प्रोग्राम ऑफ़लाइन काम करता है। फ़ाइल पोर्टल की वेबसाइट से डाउनलोड करें, फिर उसे यहाँ से लें।',
  ],
  ['Import a draft filled on the portal', 'पोर्टल पर भरा ड्राफ़्ट लें'],
  [
    'You have the JSON file of a return that was begun elsewhere, and go on with it here.',
    'आपके पास कहीं और शुरू की गई विवरणी की JSON फ़ाइल है, जिसे आप यहाँ आगे भरते हैं।',
  ],
  ['Begin with a PAN only', 'केवल पैन से शुरू करें'],
  [
    'Nothing is filled in. You need no file and no login.',
    'कुछ भी पहले से भरा नहीं होता। न फ़ाइल चाहिए, न लॉग इन।',
  ],

  ['Download pre-filled data', 'पहले से भरा डेटा डाउनलोड करें'],
  [
    'For whom and for which year do you want the data? Then you log in to the portal.',
    'आपको किसका और किस वर्ष का डेटा चाहिए? इसके बाद आप पोर्टल पर लॉग इन करेंगे।',
  ],
  ['Import pre-filled data', 'पहले से भरा डेटा लें'],
  [
    'Whose data does the file hold, and for which year? Then you choose the file.',
    'फ़ाइल में किसका और किस वर्ष का डेटा है? इसके बाद आप फ़ाइल चुनेंगे।',
  ],
  ['Begin with a PAN', 'पैन से शुरू करें'],
  ['For whom and for which year is the return?', 'विवरणी किसकी और किस वर्ष की है?'],
  ['This is a Mandatory Field.', 'यह जानकारी अनिवार्य है।'],
  [
    'Invalid PAN. PAN format should be First 5 Alphabets, next 4 digits, then 1 Alphabet.',
    'अमान्य पैन। पैन में पहले 5 अक्षर, फिर 4 अंक और अंत में 1 अक्षर होता है।',
  ],
  [
    'This is the PAN of a person, a family or a firm, who file another form. Enter the PAN of the organisation.',
    'यह किसी व्यक्ति, परिवार या फर्म का पैन है, जो दूसरा प्रपत्र दाखिल करते हैं। संगठन का पैन भरें।',
  ],
  ['Server not reachable, Please try later.', 'सर्वर से संपर्क नहीं हो पाया। कृपया बाद में प्रयास करें।'],
  ['Server Not Reachable, Please try later', 'सर्वर से संपर्क नहीं हो पाया, कृपया बाद में प्रयास करें'],

  ['There is a draft of this return', 'इस विवरणी का ड्राफ़्ट पहले से है'],
  ['There are pre-filled data already', 'पहले से भरा डेटा मौजूद है'],
  [
    'The draft of {pan} was last saved on {date}. It is replaced when you enter something in the new return.',
    '{pan} का ड्राफ़्ट पिछली बार {date} को सहेजा गया था। नई विवरणी में कुछ भरते ही वह उसकी जगह ले लेगी।',
  ],
  [
    'The data of {pan} were stored on {date}. New data take their place as soon as they are stored.',
    '{pan} का डेटा {date} को सहेजा गया था। नया डेटा सहेजते ही उसकी जगह ले लेगा।',
  ],
  ['Open the draft', 'ड्राफ़्ट खोलें'],
  ['Start again', 'नए सिरे से शुरू करें'],

  ['Choose the JSON file that you downloaded from the portal.', 'पोर्टल से डाउनलोड की गई JSON फ़ाइल चुनें।'],
  ['Choose the JSON file, or drop it here', 'JSON फ़ाइल चुनें या यहाँ छोड़ें'],
  ['Choose another file', 'दूसरी फ़ाइल चुनें'],
  ['The data could not be stored. Choose the file once more.', 'डेटा सहेजा नहीं जा सका। फ़ाइल फिर से चुनें।'],
  [
    'This is no JSON file: its name must end in “.json”.',
    'यह JSON फ़ाइल नहीं है: उसके नाम के अंत में “.json” होना चाहिए।',
  ],
  ['The file is too large to be a return.', 'फ़ाइल इतनी बड़ी है कि वह विवरणी नहीं हो सकती।'],
  [
    'The file could not be read. Is it still in its place?',
    'फ़ाइल पढ़ी नहीं जा सकी। क्या वह अब भी अपनी जगह पर है?',
  ],
  [
    'The file is damaged or holds no JSON. Download it once more.',
    'फ़ाइल खराब है या उसमें JSON नहीं है। उसे फिर से डाउनलोड करें।',
  ],
  ['The file holds no data of a return.', 'फ़ाइल में विवरणी का कोई डेटा नहीं है।'],
  ['The file is of the form {form}, not of ITR-7.', 'फ़ाइल प्रपत्र {form} की है, आईटीआर-7 की नहीं।'],
  [
    'This file is no return in form ITR-7. Choose the one that you saved from the portal.',
    'यह फ़ाइल प्रपत्र आईटीआर-7 की विवरणी नहीं है। पोर्टल से सहेजी गई फ़ाइल चुनें।',
  ],
  [
    'The file is of the assessment year {year}, not of {wanted}.',
    'फ़ाइल निर्धारण वर्ष {year} की है, {wanted} की नहीं।',
  ],
  [
    'The file does not say of which assessment year it is.',
    'फ़ाइल से पता नहीं चलता कि वह किस निर्धारण वर्ष की है।',
  ],
  ['The file holds “{text}” where an amount belongs.', 'फ़ाइल में राशि के स्थान पर “{text}” है।'],
  ['The file holds no valid PAN.', 'फ़ाइल में मान्य पैन नहीं है।'],
  ['The file holds the data of {pan}, not of {wanted}.', 'फ़ाइल में {pan} का डेटा है, {wanted} का नहीं।'],

  ['Import draft ITR filled in online mode', 'ऑनलाइन भरी गई आईटीआर का ड्राफ़्ट लें'],
  [
    'Import draft ITR filled in Online mode or import JSON generated from Excel/HTML utility',
    'ऑनलाइन भरी गई आईटीआर का ड्राफ़्ट या एक्सेल/एचटीएमएल यूटिलिटी से बनी JSON लें',
  ],
  [
    'Choose the JSON file of the return. You go on with it here.',
    'विवरणी की JSON फ़ाइल चुनें। आप उसे यहाँ आगे भरेंगे।',
  ],
  [
    'The draft is stored, but not all of it: this program does not hold all of {parts} yet. Complete the return on the portal.',
    'ड्राफ़्ट सहेजा गया, पर पूरा नहीं: यह कार्यक्रम अभी {parts} का पूरा भाग नहीं रखता। विवरणी पोर्टल पर पूरी करें।',
  ],
  ['The draft could not be stored. Choose the file once more.', 'ड्राफ़्ट सहेजा नहीं जा सका। फ़ाइल फिर से चुनें।'],
  [
    'The draft of {pan} was last saved on {date}. The file takes its place.',
    '{pan} का ड्राफ़्ट पिछली बार {date} को सहेजा गया था। फ़ाइल उसकी जगह ले लेगी।',
  ],
  ['Replace the draft', 'ड्राफ़्ट बदलें'],
  ['Keep the draft', 'ड्राफ़्ट रहने दें'],

  ['Your pre-filled data have arrived', 'पहले से भरा डेटा आ गया है'],
  ['Your return begins with these data', 'आपकी विवरणी इस डेटा से शुरू होगी'],
  [
    'Is this the right organisation? You can change and complete everything on the pages of the return.',
    'क्या यह सही संगठन है? विवरणी के पृष्ठों पर आप सब कुछ बदल और पूरा कर सकते हैं।',
  ],
  ['No, begin with other data', 'नहीं, दूसरे डेटा से शुरू करें'],
  ['Last name', 'कुलनाम'],
  ['Verified by', 'सत्यापनकर्ता'],
  ['The data could not be stored', 'डेटा सहेजा नहीं जा सका'],
  [
    'Nothing is lost: the data are still here. Close this message and continue once more.',
    'कुछ खोया नहीं है: डेटा अब भी यहाँ है। यह संदेश बंद करके फिर से आगे बढ़ें।',
  ],

  ['Log in to the portal', 'पोर्टल पर लॉग इन करें'],
  ['With the user id of your account on the portal.', 'पोर्टल पर अपने खाते के यूज़र आईडी से।'],
  ['Download Pre-filled data', 'पहले से भरा डेटा डाउनलोड करें'],
  ['PAN or Aadhaar number', 'पैन या आधार संख्या'],
  ['Invalid User ID, Please Retry.', 'अमान्य यूज़र आईडी, कृपया फिर से प्रयास करें।'],
  ['Enter password for your Pravex account', 'अपने प्रवेक्स खाते का पासवर्ड लिखें'],
  [
    'Go on only when this is the secure access message of your account:',
    'तभी आगे बढ़ें जब यह आपके खाते का सुरक्षित एक्सेस संदेश हो:',
  ],
  ['Password', 'पासवर्ड'],
  ['Show the password', 'पासवर्ड दिखाएँ'],
  ['Server not reachable, Please try later', 'सर्वर से संपर्क नहीं हो पाया, कृपया बाद में प्रयास करें'],
  ['Verification with a signature certificate', 'हस्ताक्षर प्रमाणपत्र से सत्यापन'],
  [
    'This program cannot sign with a certificate. Verify the return on the portal, or send a signed ITR-V.',
    'यह प्रोग्राम प्रमाणपत्र से हस्ताक्षर नहीं कर सकता। विवरणी का सत्यापन पोर्टल पर करें या हस्ताक्षर किया हुआ आईटीआर-वी भेजें।',
  ],
  ['The program did not answer. Choose the file once more.', 'प्रोग्राम ने उत्तर नहीं दिया। फ़ाइल फिर से चुनें।'],
] satisfies Text[];
