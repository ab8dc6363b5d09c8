/*
 * Assembles the table of contents of the return from chapters that are declared elsewhere. The
 * schedules pass through asOffered, which looks up the matching choice and attaches its condition,
 * and are then grouped under one heading; the parts on income and tax are grouped without that
 * step. The spreads put both groups into one flat list beside the single chapters, so the position
 * in the source decides the position in the list. Pages that belong to no chapter are kept in a
 * separate list of names.
 */
import { chapter, under, type Chapter } from './define';
import { scheduleI, scheduleIA } from './schedules/accumulated-income/chapter';
import { scheduleD, scheduleDA } from './schedules/deemed-application/chapter';
import { scheduleJ } from './schedules/funds/chapter';
import { partABS } from './schedules/balance-sheet/chapter';
import { scheduleR } from './schedules/corpus/chapter';
import { scheduleK } from './schedules/connected-persons/chapter';
import { scheduleLA } from './schedules/party/chapter';
import { scheduleET } from './schedules/electoral-trust/chapter';
import { scheduleVC } from './schedules/contributions/chapter';
import { scheduleAI } from './schedules/aggregate-income/chapter';
import { scheduleEC, scheduleA } from './schedules/application/chapter';
import { scheduleIE1, scheduleIE2, scheduleIE3, scheduleIE4 } from './schedules/institutions/chapter';
import { scheduleHP } from './schedules/house-property/chapter';
import { scheduleCG } from './schedules/capital-gains/chapter';
import { schedule112A } from './schedules/shares-and-units/chapter';
import { scheduleVDA } from './schedules/virtual-assets/chapter';
import { scheduleOS } from './schedules/other-sources/chapter';
import { scheduleOA, scheduleBP } from './schedules/business/chapter';
import { scheduleCYLA } from './schedules/losses/chapter';
import { schedulePTI } from './schedules/pass-through/chapter';
import { scheduleSI } from './schedules/special-rates/chapter';
import { taxesPaid } from './schedules/taxes-paid/chapter';
import { schedule115TD } from './schedules/accreted-income/chapter';
import { schedule115BBI } from './schedules/specified-income/chapter';
import { scheduleFSI, scheduleTR } from './schedules/foreign-income/chapter';
import { scheduleFA } from './schedules/foreign-assets/chapter';
import { scheduleSH } from './schedules/shareholders/chapter';
import { partB1, partB2, partB3 } from './total-income/chapter';
import { partBTTI } from './tax/chapter';
import { partA1398A, partBATI } from './updated-return/chapter';
import { Declaration } from './finish/declaration-fields';
export { inShort } from './finish/in-short';
import { choices, isPossible } from './choice/groups';

/**
 * The order matters, because map and the spread into contents keep it. Importing a chapter is not
 * enough: it joins the return only once it stands here.
 */
const schedules = [
  scheduleI,
  scheduleIA,
  scheduleD,
  scheduleDA,
  scheduleJ,
  partABS,
  scheduleR,
  scheduleK,
  scheduleLA,
  scheduleET,
  scheduleVC,
  scheduleAI,
  scheduleEC,
  scheduleA,
  scheduleIE1,
  scheduleIE2,
  scheduleIE3,
  scheduleIE4,
  scheduleHP,
  scheduleCG,
  schedule112A,
  scheduleVDA,
  scheduleOS,
  scheduleOA,
  scheduleBP,
  scheduleCYLA,
  schedulePTI,
  scheduleSI,
  taxesPaid,
  schedule115TD,
  schedule115BBI,
  scheduleFSI,
  scheduleTR,
  scheduleFA,
  scheduleSH,
];

/**
 * These chapters skip asOffered, so no condition from choices is attached to them here.
 */
const incomeAndTax = [partB1, partB2, partB3, partBTTI, partBATI];

/**
 * Returns a copy instead of writing to the argument, so other modules that import the same chapter
 * do not see the added offeredWhen.
 */
const asOffered = (schedule: Chapter): Chapter => {
  // The link is the key of the flag field, compared as a string. If two choices had the same key,
  // the first would win. A chapter without a flag matches none and is passed on as it is.
  const choice = choices.find(({ flag }) => flag.key === schedule.flag);
  // offeredWhen comes after the spread, so it replaces one that the chapter may already have. The
  // copy is shallow: lists inside the chapter are still shared with the original.
  return choice ? { ...schedule, offeredWhen: isPossible(choice) } : schedule;
};

/**
 * The chapters of the return in the order of the form, used by the side list, the check, the preview and the PDF. A
 * chapter without a flag is part of every return; the entities of the others are removed when their schedule is
 * unticked.
 */
export const contents = [
  chapter('Start', 'आरंभ', { pages: ['select_schedule_7'] }),
  chapter('Part A: general', 'भाग क: सामान्य', {
    pages: ['part_a_general1_itr7', 'edit_contact_ITR7', 'parta_general2_itr7', 'PartA_Membrs_info_part2_7'],
  }),
  partA1398A,
  ...under('Schedules', 'अनुसूचियाँ', schedules.map(asOffered)),
  ...under('Part B: income and tax', 'भाग ख: आय और कर', incomeAndTax),
  chapter('Finish', 'समापन', {
    inPrint: ['Verification', 'सत्यापन'],
    pages: ['Return_Summary_ITR7', 'preview_itr7', 'error_list_itr7'],
    entities: [Declaration],
  }),
];

/** Pages that are not part of a chapter and are opened by name or address. */
export const entrances = [
  'select_status',
  'pick_an_itr_form',
  'know_qualifying_for_itr',
  'wizard_main_page',
  // The following pages are shown after the return was submitted to the portal.
  'complete_ur_verification_ITR7',
  'everify_now_confirm_itr7',
  'verify_later_itr7',
  'Verify_via_ITRV_ITR7',
  'verified_your_return_itr7',
];
