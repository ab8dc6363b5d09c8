/*
 * Holds two parallel lists of the same ten countries, one for the country itself and one for
 * telephone numbers. Both begin with India and then follow the English alphabet.
 */
import type { OptionList } from '../define';

/**
 * Nine codes equal the dialling code, but the United States is '2' here and '1' in PHONE_CODES, so
 * one list cannot stand in for the other.
 */
export const COUNTRIES: OptionList = {
  name: 'countries',
  options: [
    ['91', 'India', 'भारत'],
    ['880', 'Bangladesh', 'बांग्लादेश'],
    ['975', 'Bhutan', 'भूटान'],
    ['49', 'Germany', 'जर्मनी'],
    ['977', 'Nepal', 'नेपाल'],
    ['65', 'Singapore', 'सिंगापुर'],
    ['94', 'Sri Lanka', 'श्रीलंका'],
    ['971', 'United Arab Emirates', 'संयुक्त अरब अमीरात'],
    ['44', 'United Kingdom', 'यूनाइटेड किंगडम'],
    ['2', 'United States of America', 'संयुक्त राज्य अमेरिका'],
  ],
};

/** The code that stands before a telephone number. */
export const PHONE_CODES: OptionList = {
  name: 'phoneCodes',
  options: [
    ['91', '+91 India', '+91 भारत'],
    ['880', '+880 Bangladesh', '+880 बांग्लादेश'],
    ['975', '+975 Bhutan', '+975 भूटान'],
    ['49', '+49 Germany', '+49 जर्मनी'],
    ['977', '+977 Nepal', '+977 नेपाल'],
    ['65', '+65 Singapore', '+65 सिंगापुर'],
    ['94', '+94 Sri Lanka', '+94 श्रीलंका'],
    ['971', '+971 United Arab Emirates', '+971 संयुक्त अरब अमीरात'],
    ['44', '+44 United Kingdom', '+44 यूनाइटेड किंगडम'],
    ['1', '+1 United States of America', '+1 संयुक्त राज्य अमेरिका'],
  ],
};
