/**
 * The person who signs the return is also named in Part A, as the representative or among the persons of the
 * organisation.
 */
import {
  all,
  anyRow,
  compute,
  equal,
  fact,
  firstOf,
  formula,
  ifElse,
  isFilled,
  isNamedIn,
  isOneOf,
  isSameName,
  isYes,
  lastProposal,
  not,
  rules,
  warn,
} from '../define';
import { ifPersonal } from '../common-rules';
import { Declaration, Signing } from '../finish/declaration-fields';
import { AssesseeRep, FilingQuestions } from '../general/fields';
import { RELATION, AuthorFounderDtls5percent as Person } from '../general/founder-fields';

const { assesseeVerName, assesseeVerPAN, fatherName } = Declaration;
const { Signer } = Signing;

const isRepresented = isYes(FilingQuestions.AsseseeRepFlg);
/** Persons who may sign: trustees, members, directors, office bearers and managers. */
const mayAnswer = isOneOf(
  Person.Relation,
  RELATION.trustee,
  RELATION.memberOfSociety,
  RELATION.memberOfCouncil,
  RELATION.director,
  RELATION.officeBearer,
  RELATION.manager,
);
const first = firstOf(Person.Name, mayAnswer);
/** Whether Part A names only one person who may sign. Only then is a signer proposed. */
const isAlone = not(anyRow(Person, all(mayAnswer, not(isSameName(Person.Name, first)))));
const isSigner = isSameName(Person.Name, assesseeVerName);
const panOfSigner = ifElse(
  all(isRepresented, isSameName(AssesseeRep.RepName, assesseeVerName)),
  AssesseeRep.RepPAN,
  firstOf(Person.IDCode, isSigner),
);
const hasThisPan = equal(Person.IDCode, assesseeVerPAN);

/**
 * Whether another person signs now than when the father's name was entered: both the name and the PAN differ. If only
 * one of them differs, it was corrected.
 */
const isAnother = all(
  isFilled(Signer),
  isFilled(assesseeVerName),
  not(isNamedIn(formula`[{ Name: ${Signer} }, { Name: String(${Signer}).slice(0, -11) }]`, assesseeVerName)),
  not(formula`${assesseeVerPAN} && String(${Signer}).endsWith(${assesseeVerPAN})`),
);

export default rules(
  /**
   * Proposes the name and PAN of the signer from Part A. Somebody who is not named there may sign, too; the user then
   * types both.
   */
  fact(
    [assesseeVerPAN, Person.IDCode],
    compute(
      assesseeVerName,
      ifElse(
        isRepresented,
        AssesseeRep.RepName,
        // Once the father's name is entered, the last proposal is kept, so that adding persons to Part A does not
        // change the signer.
        ifElse(isAlone, first, ifElse(isFilled(fatherName), lastProposal(assesseeVerName))),
      ),
      { proposes: true, after: [fatherName] },
    ),
    compute(assesseeVerPAN, ifPersonal(panOfSigner), { proposes: true }),
    // The father's name is removed when another signer is proposed. It is kept when the user himself types another
    // signer, since he sees the father's name beside it.
    compute(
      fatherName,
      ifElse(not(all(isAnother, equal(assesseeVerName, lastProposal(assesseeVerName)))), fatherName),
      { answerable: true, after: [Signer] },
    ),
    compute(
      Signer,
      ifElse(
        all(isFilled(fatherName), isFilled(Signer)),
        Signer,
        formula`[${assesseeVerName}, ${assesseeVerPAN}].filter(Boolean).join(' ')`,
      ),
    ),
    warn(assesseeVerPAN, {
      when: all(isFilled(assesseeVerName), isFilled(assesseeVerPAN)),
      brokenWhen: all(anyRow(Person, hasThisPan), not(anyRow(Person, all(hasThisPan, isSigner)))),
      says: [
        '“Founders, trustees and contributors” has this PAN under another name, and a PAN belongs to one person. Is it the same person, whose name is only written differently there?',
        '"संस्थापक, न्यासी और अंशदाता" में यह पैन किसी अन्य नाम के साथ है, और एक पैन एक ही व्यक्ति का होता है। क्या यह वही व्यक्ति है, जिसका नाम वहाँ केवल अलग तरह से लिखा है?',
      ],
    }),
  ),
);
