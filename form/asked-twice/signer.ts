/** Who signs the return stands in Part A, as its representative or among the persons behind the organisation. */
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
/** Trustees, members, directors, office bearers and managers. */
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
/** Of several, nobody can tell who signs. */
const isAlone = not(anyRow(Person, all(mayAnswer, not(isSameName(Person.Name, first)))));
const isSigner = isSameName(Person.Name, assesseeVerName);
const panOfSigner = ifElse(
  all(isRepresented, isSameName(AssesseeRep.RepName, assesseeVerName)),
  AssesseeRep.RepPAN,
  firstOf(Person.IDCode, isSigner),
);
const hasThisPan = equal(Person.IDCode, assesseeVerPAN);

/** Another person has another name and another PAN: one of them alone was corrected. */
const isAnother = all(
  isFilled(Signer),
  isFilled(assesseeVerName),
  not(isNamedIn(formula`[{ Name: ${Signer} }, { Name: String(${Signer}).slice(0, -11) }]`, assesseeVerName)),
  not(formula`${assesseeVerPAN} && String(${Signer}).endsWith(${assesseeVerPAN})`),
);

export default rules(
  /** Another person signs rightly: then the PAN is typed. */
  fact(
    [assesseeVerPAN, Person.IDCode],
    compute(
      assesseeVerName,
      ifElse(
        isRepresented,
        AssesseeRep.RepName,
        // Whose father is named has been taken for the signer: he stays when others are listed later.
        ifElse(isAlone, first, ifElse(isFilled(fatherName), lastProposal(assesseeVerName))),
      ),
      { proposes: true, after: [fatherName] },
    ),
    compute(assesseeVerPAN, ifPersonal(panOfSigner), { proposes: true }),
    // Who types another signer has the father's name before him.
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
