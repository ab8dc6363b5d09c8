/**
 * Words that people use for their organisation, in their own spellings. With these words, the search finds its
 * exemption and its class of activity.
 */
const BODY =
  'NGO society samiti sanstha sabha sangh mandal trust foundation association committee registered ' +
  'एनजीओ सोसाइटी सोसायटी समिति संस्था संस्थान सभा मंडल न्यास ट्रस्ट संघ एसोसिएशन कमेटी';
/**
 * Each piece that is joined to another must end in a space, or the last word of one and the first
 * word of the next become a single word.
 */
export const RELIEF =
  `${BODY} charity welfare relief fund old age home shelter orphanage ashram ` +
  'धर्मार्थ कल्याण राहत कोष वृद्धाश्रम अनाथालय आश्रम';
/**
 * Includes `RELIEF` and through it `BODY`, so a word added to either is also found here.
 */
export const SOCIETY =
  `${RELIEF} sports cricket club hostel library gaushala animal art arts culture cultural ` +
  'festival puja pooja samaj mahila seva chamber of commerce ' +
  'खेल क्रिकेट क्लब छात्रावास पुस्तकालय गौशाला गोशाला पशु कला संस्कृति सांस्कृतिक उत्सव पूजा समाज महिला सेवा';
export const SCHOOL =
  `${BODY} pathshala nursery primary secondary high madrasa school college university institute medical education educational vidyalaya shiksha ` +
  'प्राथमिक माध्यमिक विद्यालय महाविद्यालय स्कूल पाठशाला मदरसा कॉलेज कालेज विश्वविद्यालय शिक्षा शिक्षण शैक्षणिक शैक्षिक';
/**
 * Only the words for private schools are added here. Schools financed by the Government use
 * `SCHOOL` directly, with words of their own.
 */
export const PRIVATE_SCHOOL = `${SCHOOL} private public unaided निजी गैर सहायता प्राप्त वित्तविहीन विनाअनुदानित`;
export const PLACE_OF_WORSHIP =
  `${BODY} temple mandir mosque masjid waqf wakf church parish gurdwara gurudwara math ` +
  'मंदिर मन्दिर मस्जिद वक्फ चर्च गुरुद्वारा मठ';
export const HOSPITAL = `${BODY} hospital clinic nursing home dispensary medical eye care netra blood bank अस्पताल नेत्र चिकित्सालय नर्सिंग होम औषधालय दवाखाना`;
/**
 * Leaves out `BODY`, so that general words such as "trust" or "society" do not lead to
 * professional associations.
 */
export const PROFESSION =
  'bar council lawyers doctors accountants engineers architects बार एसोसिएशन वकील डॉक्टर इंजीनियर परिषद संघ';
export const WORKERS = 'labour workers employees mazdoor karmchari sangh ट्रेड यूनियन मज़दूर श्रमिक कर्मचारी संघ';

/**
 * These words belong to the question about registration under section 12A, not to an exemption.
 */
export const FUND_PARTY_OR_AUTHORITY =
  'fund PF party authority municipality municipal panchayat ' +
  'निधि कोष फंड पीएफ दल पार्टी प्राधिकारी प्राधिकरण नगरपालिका निगम पंचायत';
