import type { Text } from '../../define';

/** Messages about saving and printing. */
export default [
  ['please enter the PAN, under which the draft is stored.', 'कृपया पैन दर्ज करें, जिसके साथ ड्राफ़्ट सहेजा जाता है।'],
  [
    'the program has stopped. Start it again and leave this page open.',
    'प्रोग्राम रुक गया है। उसे फिर से शुरू करें और यह पृष्ठ खुला रखें।',
  ],
  [
    'another window has opened this return. Go on there, and enter there what you have changed here.',
    'यह विवरणी किसी दूसरी विंडो में खोली गई है। वहाँ जारी रखें, और यहाँ जो बदला है उसे वहाँ भरें।',
  ],
  [
    'this return has been changed elsewhere since. Open it again from the home screen, and enter again what you have changed here.',
    'यह विवरणी इस बीच कहीं और बदली गई है। इसे मुखपृष्ठ से फिर से खोलें, और यहाँ जो बदला है उसे फिर से भरें।',
  ],
  [
    'the disk is full. Make room on it; saving is tried again.',
    'डिस्क भर गई है। उस पर जगह बनाएँ; सहेजने का प्रयास जारी है।',
  ],
  ['the disk does not take it. Saving is tried again.', 'डिस्क पर लिखा नहीं जा रहा है। सहेजने का प्रयास जारी है।'],
  ['The draft could not be deleted. Please try again.', 'ड्राफ़्ट हटाया नहीं जा सका। कृपया फिर से प्रयास करें।'],
  [
    'The return JSON could not be made. Please start the program again.',
    'विवरणी की JSON फ़ाइल नहीं बन सकी। कृपया प्रोग्राम दोबारा शुरू करें।',
  ],
  [
    'Something unexpected happened. Your answers are still here; please try again.',
    'कुछ अप्रत्याशित हुआ। आपके उत्तर सुरक्षित हैं; कृपया फिर से प्रयास करें।',
  ],
  ['Error in printing, Please try later', 'प्रिंट करने में त्रुटि, कृपया बाद में प्रयास करें'],
  ['Something went wrong, Please try later', 'कुछ गड़बड़ हुई, कृपया बाद में प्रयास करें'],
  ['Something went wrong, please try after sometime', 'कुछ गड़बड़ हुई, कृपया कुछ समय बाद प्रयास करें'],
  [
    'A PDF needs a browser of the Chromium family on this machine.',
    'PDF के लिए इस कंप्यूटर पर क्रोमियम परिवार का ब्राउज़र चाहिए।',
  ],
  ['No printer took the file', 'किसी प्रिंटर ने फ़ाइल नहीं ली।'],
  ['The website could not be opened.', 'वेबसाइट नहीं खुल सकी।'],
  [
    'The portal did not take your choice of the account for refunds. Choose it there.',
    'पोर्टल ने प्रतिदाय के खाते का आपका चुनाव नहीं लिया। उसे वहीं चुनें।',
  ],
] satisfies Text[];
