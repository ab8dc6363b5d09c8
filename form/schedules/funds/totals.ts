/** Money in modes that section 11(5) does not allow, from all schedules that ask for it. */
import {
  amount,
  compute,
  entity,
  formula,
  higherOf,
  isNamedIn,
  lowerOf,
  notBelowZero,
  rowsWith,
  rules,
  sum,
  total,
} from '../../define';
import { TIAdditions } from '../../total-income/exempt-fields';
import { Additions } from '../../total-income/lost-exemption-fields';
import { ScheduleI } from '../accumulated-income/fields';
import { Foreign, Local } from '../contributions/fields';
import { newCorpusInvested, placesInOtherModes } from '../corpus/totals';
import { Schedule115BBI } from '../specified-income/fields';
import { CorpusFunds, GiftsInKind, ScheduleJOtherInvstmtsDtls, ScheduleJUs13_3Dtls } from './fields';

export const Held = entity('HeldOtherwise', false, {
  Untaxed: amount(
    'Invested in modes other than those of section 11(5), and taxed at no other place',
    'धारा 11(5) से भिन्न ढंगों से विनिहित राशि, जिस पर किसी अन्य स्थान पर कर नहीं लगा',
  ),
  Places: amount(
    'Corpus for notified places in other modes, not taxed in an earlier year',
    'अधिसूचित स्थानों का अन्य ढंगों से विनिहित कॉर्पस, जिस पर किसी पिछले वर्ष में कर नहीं लगा',
  ),
});

/** Corpus donations of the year in Schedule VC and in Schedule J. */
export const NewCorpus = entity('NewCorpus', false, {
  Given: amount('Corpus donations', 'कॉर्पस संदान'),
  Received: amount('Corpus received by Schedule J', 'अनुसूची जे के अनुसार प्राप्त कॉर्पस'),
  Invested: amount('Invested of the corpus of this year', 'इस वर्ष के कॉर्पस में से विनिहित राशि'),
});

const others = sum(ScheduleJOtherInvstmtsDtls.NominalaValueOfInvestment);
/** The part of the other investments that part C also lists, under the same name. */
const ofFounders = sum(
  ScheduleJOtherInvstmtsDtls.NominalaValueOfInvestment,
  isNamedIn(
    rowsWith({ Name: ScheduleJUs13_3Dtls.NameAndAddress }),
    ScheduleJOtherInvstmtsDtls.NameAndAddress,
  ),
);
/** Investments in concerns of founders that line 3 of Schedule 115BBI taxes. The money may be corpus or not. */
const taxedAsOfFounders = lowerOf(ofFounders, Schedule115BBI.DeemedIncSec1023COr131C);
const taxedAsCorpus = total(
  sum(CorpusFunds.AmtTaxedInAY),
  TIAdditions.IncExp3BUS80G,
  TIAdditions.IncExp1BUS80G,
  Additions.IncExp3BSec80G2B,
  Additions.IncExp1BSec80G2B,
);
/**
 * Gifts in kind that part E already adds to line 1 of Schedule 115BBI. They may also be part of the corpus or of part
 * D.
 */
const taxedAsGifts = sum(GiftsInKind.BalIncUs11);

export const heldRules = rules(
  compute(
    Held.Untaxed,
    notBelowZero(
      formula`${higherOf(sum(CorpusFunds.Investment_11_5_Other), formula`${others} - ${sum(ScheduleI.AmountInvestedInOtherMode)}`)} - ${total(taxedAsOfFounders, taxedAsCorpus, taxedAsGifts)}`,
    ),
  ),
  compute(Held.Places, placesInOtherModes),
  compute(NewCorpus.Given, total(Local.CorpusFundDonation, Foreign.CorpusFundDonation)),
  compute(NewCorpus.Received, sum(CorpusFunds.ReceivedCorpus)),
  compute(NewCorpus.Invested, newCorpusInvested),
);
