import { rate } from './define';

/** Of income from other sources and of gains. */
export const rateAsPerTreaty = rate('Rate as per treaty (%)', 'संधि के अनुसार दर (%)', {
  help: [
    '0 where India may not tax it. Surcharge and cess come on top, as the form adds them; many take the rate of the treaty as all that India may ask (section 90(2)).',
    'जहाँ भारत कर नहीं लगा सकता वहाँ 0। प्रपत्र के अनुसार इस पर अधिभार और उपकर जुड़ते हैं; कई लोग संधि की दर को ही भारत में देय पूरा कर मानते हैं (धारा 90(2))।',
  ],
});
