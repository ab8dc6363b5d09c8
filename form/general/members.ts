/*
 * Builds the page on founders, trustees, contributors and their relatives, together with the
 * checks and rules for the first two tables. A rule computes the name of a person listed twice
 * into FounderListedTwice, and a warning at the foot of the page reads it from there. The tables
 * of contributors and relatives are defined with the schedules and only shown here, so a change to
 * their fields reaches beyond this page.
 */
import { portions, previousYear } from '../../law/year';
import {
  all,
  asItIs,
  checks,
  compute,
  fails,
  hasRows,
  isFilled,
  isYes,
  matches,
  not,
  page,
  repeated,
  required,
  rowsInEditor,
  rules,
  warns,
} from '../define';
import { mustApplyIncome } from '../ticks';
import {
  ContributionHUFDtls as Relatives,
  ContributionUs13_3bDtls as Contributors,
} from '../schedules/connected-persons/fields';
import { SUBSTANTIAL_CONTRIBUTORS, whoIsMeant } from '../schedules/connected-persons/shared';
import {
  AuthorFounderDtls5percent as Founders,
  AuthorFounderDtls5percentNonInd as Owners,
  FounderListedTwice,
} from './founder-fields';

/**
 * The first check fails only if both tables are empty and mustApplyIncome holds; a single row in
 * either table satisfies it. The second only warns. It depends on the computed name alone, so it
 * disappears once one of the equal rows is deleted and that name becomes empty.
 */
export const founderChecks = checks({
  DummyEntity_DummyAuthor: fails(
    all(not(hasRows(Founders)), not(hasRows(Owners))),
    [
      'Add the authors, founders, trustees and office bearers of the year.',
      'वर्ष में जो रचयिता, संस्थापक, न्यासी और पदाधिकारी थे, उन्हें जोड़ें।',
    ],
    { when: mustApplyIncome },
  ),
  DummyEntity_RepCount: warns(isFilled(FounderListedTwice.Name), [
    `${asItIs(FounderListedTwice.Name)} is listed twice with the same relation and number. Delete one of the two rows.`,
    `${asItIs(FounderListedTwice.Name)} का नाम एक ही संबंध और एक ही संख्या के साथ सूची में दो बार है। दोनों में से एक पंक्ति हटाएँ।`,
  ]),
});

/**
 * A repeat means the same relation and the same number; the name is what gets reported, not what
 * is compared. A person entered as trustee (4) and again as shareholder (8) is therefore no
 * repeat. The pattern for the mobile number applies only after Yes to residence in India:
 * 9876543210 matches, 5876543210 does not. The number is absent from the list of required fields,
 * as it is for persons abroad.
 */
export const founderRules = rules(
  compute(FounderListedTwice.Name, repeated(Founders, Founders.Name, Founders.Relation, Founders.IDCode)),
  [Founders.Name, Founders.Relation, Founders.dummyResidentOfIndia2, Founders.IDCode, Founders.Address].map(
    (field) => required(field),
  ),
  matches(Founders.MobileNo, '[6-9][0-9]{9}', {
    when: isYes(Founders.dummyResidentOfIndia2),
    says: [
      'A mobile number in India has ten digits and begins with 6, 7, 8 or 9.',
      'भारत में मोबाइल नंबर दस अंकों का होता है और 6, 7, 8 या 9 से शुरू होता है।',
    ],
  }),
  [Owners.Name, Owners.DummyResidentOfIndia].map((field) => required(field)),
);

/**
 * Columns are what the list shows, elements what the editor of a row offers. Founders and owners
 * name no elements; contributors and relatives restrict them to the same fields as their columns,
 * because their tables have more than this page needs. The explanation whoIsMeant must stay
 * directly before the contributors, whom it concerns. The check for missing founders opens the
 * page and the one for repeated persons closes it.
 */
export default page('general2_itr7/PartA_Membrs_info_part2_7', {
  title: ['Founders, trustees and contributors', 'संस्थापक, न्यासी और अंशदाता'],
  body: [
    founderChecks.DummyEntity_DummyAuthor,
    rowsInEditor(
      [
        `Founders, those who govern in ${previousYear} and shareholders with ${portions.ownersOfFounder}% or more, not ordinary members`,
        `संस्थापक, ${previousYear} में संचालन करने वाले और ${portions.ownersOfFounder} % या अधिक के शेयरधारक, साधारण सदस्य नहीं`,
      ],
      Founders,
      {
        popUp: true,
        columns: [Founders.Name, Founders.Relation, Founders.IDCode, Founders.MobileNo],
        csv: true,
      },
    ),
    rowsInEditor(
      [
        `Persons who own ${portions.ownersOfFounder}% or more of a founder that is not an individual`,
        `ऐसे संस्थापक में ${portions.ownersOfFounder} % या अधिक के स्वामी जो व्यष्टि नहीं है`,
      ],
      Owners,
      { popUp: true },
    ),
    whoIsMeant,
    // Schedule K shows the same table with more fields. These stay in the rows when a row is edited here.
    rowsInEditor(SUBSTANTIAL_CONTRIBUTORS, Contributors, {
      popUp: true,
      columns: [Contributors.Name, Contributors.Address, Contributors.PAN],
      elements: [Contributors.Name, Contributors.Address, Contributors.PAN],
      csv: true,
    }),
    rowsInEditor(
      ['Relatives of founders, trustees and contributors', 'संस्थापकों, न्यासियों और अंशदाताओं के नातेदार'],
      Relatives,
      {
        popUp: true,
        columns: [Relatives.Name, Relatives.Address, Relatives.PAN, Relatives.AadhaarCardNo],
        elements: [Relatives.Name, Relatives.Address, Relatives.PAN, Relatives.AadhaarCardNo],
        csv: true,
      },
    ),
    founderChecks.DummyEntity_RepCount,
  ],
});
