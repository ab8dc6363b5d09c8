/*
 * Checks which answers the rules derive from others, and when such a proposal is kept, replaced or
 * withdrawn. Most tests open a sample return with some answers blanked and then give new ones step
 * by step, each followed by a recomputation of the same formData. The order of the steps matters,
 * because an answer that was typed earlier can outlast a later change elsewhere. Where two answers
 * contradict each other, the errors and warnings of the check are read as well.
 */
import { expect, test } from 'vitest';
import type { FormData, Row } from '../engine/context';
import { recompute } from '../engine/rules/computing';
import { rulesOf } from '../engine/rules/state';
import party from './political-party';
import { check, prepare, stateOn } from './prepare';
import { row, type Answers, type Scenario } from './scenario';
import schools from './small-schools';

/** Opens a return, and returns functions that change its answers one after the other. */
function openWith(answers: Answers, sample: Pick<Scenario, 'answers' | 'today'> = schools) {
  const state = stateOn(sample.today);
  const { formData } = prepare({ ...sample.answers, ...answers }, state);
  const rules = rulesOf(formData, state);
  // The arguments are evaluated first, so the new answers already stand in formData when recompute
  // runs. The keys tell it which answers were given, and a key given as null is among them.
  const answer = (given: FormData) =>
    void recompute(rules, Object.assign(formData, given), Object.keys(given));
  // Columns are stored under the name of their table, such as ScheduleIEIVDtls_PinCode. A missing
  // value is returned as null, so that tests need not tell it from an empty one.
  const column = (table: string, name: string) =>
    (formData[table] as Row[]).map((each) => each[`${table}_${name}`] ?? null);
  // The check runs anew at each call, so the result fits the answers given so far. Errors come
  // before warnings.
  const told = (about: RegExp) => {
    const { errors, warnings } = check(formData, state);
    return [...errors, ...warnings]
      .map((each) => each.ErrorValidations_ErrField)
      .filter((key) => about.test(key));
  };
  return { formData, answer, column, told };
}

test('the first institution is where the organisation is, until its door number is another', () => {
  const { formData, answer, column } = openWith({ ScheduleIEIVDtls: [] });
  const places = () =>
    ['FlatDoorBlockNumber', 'RoadStreetPostOffice'].map((name) => column('ScheduleIEIVDtls', name));
  answer({ ScheduleIEIVDtls: [{}] });
  // The first row is taken from formData, where it already holds the proposed address. The second
  // row is given empty, and stays so.
  answer({ ScheduleIEIVDtls: [...(formData.ScheduleIEIVDtls as Row[]), {}] });
  expect(places()).toEqual([
    ['12', null],
    ['Station Road', null],
  ]);
  const [first, second] = formData.ScheduleIEIVDtls as Row[];
  // The given row still contains the proposed road, and only the door number differs. The road is
  // cleared nevertheless, because it was proposed together with door 12.
  answer({
    ScheduleIEIVDtls: [{ ...first, ...row('ScheduleIEIVDtls', { FlatDoorBlockNumber: '7' }) }, second],
  });
  expect(places()).toEqual([
    ['7', null],
    [null, null],
  ]);
});

test('the state of an institution stays with the PIN code that was typed', () => {
  const { formData, answer, column } = openWith({ ScheduleIEIVDtls: [] });
  // Each change starts from the row as it now stands, so that what was typed before is not lost.
  const type = (answers: Row) => {
    const [first] = formData.ScheduleIEIVDtls as Row[];
    answer({ ScheduleIEIVDtls: [{ ...first, ...row('ScheduleIEIVDtls', answers) }] });
  };
  const place = () => ['PinCode', 'StateCode'].flatMap((name) => column('ScheduleIEIVDtls', name));
  answer({ ScheduleIEIVDtls: [{}] });
  answer({ Address_PinCode: '560001', Address_StateCode: '15' });
  expect(place()).toEqual(['560001', '15']);
  type({ PinCode: '560002' });
  // Until a PIN code is typed, both columns follow the organisation. After 560002 was typed, the
  // move to 110001 and state 09 changes neither of them, and state 15 stays.
  answer({ Address_PinCode: '110001', Address_StateCode: '09' });
  expect(place()).toEqual(['560002', '15']);
  type({ FlatDoorBlockNumber: '7' });
  expect(place()).toEqual(['560002', '15']);
});

test('the filing section asks for the answers about audits, and follows from them', () => {
  const { answers, today } = schools;
  const state = stateOn(today);
  const filedUnder = (audits: Answers) => {
    const { formData } = prepare({ ...answers, IncomeTaxSec: null, ...audits }, state);
    const said = check(formData, state).errors.find(
      (each) => each.ErrorValidations_ErrField === 'IncomeTaxSec',
    );
    // Returns the text of the error if the section can't be derived yet, and otherwise the derived
    // section, so one function serves both expectations.
    return said?.ErrorValidations_ErrDescription ?? formData.IncomeTaxSec;
  };
  expect(filedUnder({ LiableSec44ABflg: null, LiableAnyOthThnINTActflg: null })).toContain('First say above');
  expect(filedUnder({ LiableSec44ABflg: 'N', LiableAnyOthThnINTActflg: 'N' })).toBe('11');
});

test('a stored institution keeps its address as it is', () => {
  const stored = row('ScheduleIEIVDtls', { FlatDoorBlockNumber: '12', GrossAnnualReceipts: 5 });
  // The row enters with the opened return and not through answer, so its missing road is not
  // filled in, even when the organisation's address changes afterwards.
  const { answer, column } = openWith({ ScheduleIEIVDtls: [stored] });
  answer({ Address_LocalityOrArea: 'Kothrud' });
  expect(column('ScheduleIEIVDtls', 'RoadStreetPostOffice')).toEqual([null]);
});

test('a single tenant has the number of the one certificate for rent', () => {
  const certificate = (TANOfDeductor: string, HeadOfIncome: string) =>
    row('TDSOthThanSalaryDtls', { TANOfDeductor, HeadOfIncome });
  const rents = [certificate('PNES11111A', 'OS'), certificate('PNES22222B', 'HP')];
  const numbers = (tenants: number, certificates: Row[]) => {
    const TenantDetails = Array.from({ length: tenants }, () => ({ TenantDetails_NameofTenant: 'A. Rao' }));
    const { formData, answer } = openWith({ PropertyDetails: [{ TenantDetails }], Incomes_house: true });
    answer({ TDSOthThanSalaryDtls: certificates });
    const [house] = formData.PropertyDetails as Row[];
    return (house.TenantDetails as Row[]).map((tenant) => tenant.TenantDetails_PANTANofTenant ?? null);
  };
  // Only certificates under the head HP count as rent, so the first of the two is passed over. A
  // second one for rent, or a second tenant, makes the match ambiguous, and nothing is proposed.
  expect(numbers(1, rents)).toEqual(['PNES22222B']);
  expect(numbers(1, [...rents, certificate('PNES33333C', 'HP')])).toEqual([null]);
  expect(numbers(2, rents)).toEqual([null, null]);
});

const unsure = { FilingStatus_SecExemptionClaimed: '11', CharitablePurposeOfGeneralPublic: null };

test('who said that he trades for general public utility is asked for his share of it, unless he denies it', () => {
  const { formData, answer } = openWith({ ...unsure, gpu_receipt_flg: 'Y' });
  expect(formData).toMatchObject({ CharitablePurposeOfGeneralPublic: 'Y', ActivityNature2_15: 'Y' });
  // The typed No outweighs gpu_receipt_flg, which is still Y, and the answer that followed from
  // the Yes is withdrawn, too.
  answer({ CharitablePurposeOfGeneralPublic: 'N' });
  expect(formData.ActivityNature2_15 ?? null).toBeNull();
});

test('a project for general public utility says that this is an object', () => {
  const { formData, answer } = openWith(unsure);
  const told = (ClassificationCode: string) => {
    answer({ ProjectOrInstDtls: [row('ProjectOrInstDtls', { ClassificationCode })] });
    return formData.CharitablePurposeOfGeneralPublic ?? null;
  };
  // The calls build on each other: 107 proposes a Yes, and 201 takes it back. Once a No is typed,
  // 107 no longer changes it.
  expect([told('107'), told('201')]).toEqual(['Y', null]);
  answer({ CharitablePurposeOfGeneralPublic: 'N' });
  expect(told('107')).toBe('N');
});

test('who had nothing abroad in either year says so once', () => {
  const { formData, answer } = openWith({ AssetOutsideIndiaFlg: null });
  const told = (given: FormData) => {
    answer(given);
    return formData.AssetOutsideIndiaFlg ?? null;
  };
  // A No in schFA_flg is carried over, and a Yes withdraws it. The last call shows that the No
  // alone is not enough when the residential status is NRI.
  expect(told({ schFA_flg: 'N' })).toBe('N');
  expect(told({ schFA_flg: 'Y' })).toBeNull();
  expect(told({ schFA_flg: 'N', FilingStatus_ResidentialStatus: 'NRI' })).toBeNull();
});

const facts = { AuditorName: 'Meena Joshi', AuditDate: '2024-09-06' };
/**
 * AuditFlag has no prefix in its row, unlike the columns that row() adds. In the schedule below,
 * AccountsAudited stands beside the prefixed answers in the same way.
 */
const inPartA = (AuditFlag: string | null, columns: Answers = {}) => ({
  AuditDetails: [{ AuditFlag, ...row('AuditDetails', { AuditedSection: '13A', ...columns }) }],
});
const inSchedule = (AccountsAudited: string, columns: Answers = {}) => ({
  AccountsAudited,
  ...row('AuditDetailsSchLA', columns),
});

test.each<[told: string, answers: FormData[], changed: string[]]>([
  ['in Part A', [inPartA('N'), inPartA('Y', facts)], []],
  [
    'in Schedule LA, where it is corrected later',
    [inSchedule('Y', { ...facts, AuditorName: 'Meena' }), inPartA(null), inSchedule('Y', facts)],
    [],
  ],
  [
    'in Schedule LA, after a No there',
    [inSchedule('N'), inPartA(null), inSchedule('Y', facts)],
    ['AuditDetails.0.AuditFlag'],
  ],
  [
    'in Schedule LA, after a No in Part A',
    [inPartA('N'), inSchedule('Y', facts), inPartA('Y')],
    ['AuditDetails.0.AuditFlag'],
  ],
  [
    'in Part A, after a No in Schedule LA',
    [inSchedule('N'), inPartA('Y', facts), inSchedule('Y')],
    ['AccountsAudited'],
  ],
])(
  'the audit of a party is told once, %s, and a No is told where it is to be changed',
  (_, answers, changed) => {
    const { formData, answer, column, told } = openWith(
      { AuditDetails: [], AccountsAudited: null },
      { ...party, today: '2024-09-20' },
    );
    // The first two answers may contradict each other, and then the field to be changed must be
    // named. The third settles it. In the first case there is no third, so nothing may be told
    // either time.
    answers.slice(0, 2).forEach(answer);
    expect(told(/Audit(Flag|ed)$/)).toEqual(changed);
    answers.slice(2).forEach(answer);
    expect(told(/Audit(Flag|ed)$/)).toEqual([]);
    // Both places must end with the same facts, wherever they were typed.
    expect(formData).toMatchObject(inSchedule('Y', facts));
    expect(['AuditorName', 'AuditDate'].map((name) => column('AuditDetails', name)[0])).toEqual(
      Object.values(facts),
    );
  },
);

const unsigned = {
  verification_assesseeVerName: null,
  verification_assesseeVerPAN: null,
  verification_fatherName: null,
};

test('who alone can sign is proposed, and stays once his father is named; of several nobody is', () => {
  const person = (Name: string, Relation = '4') => row('AuthorFounderDtls5percent', { Name, Relation });
  const { formData, answer } = openWith({ ...unsigned, AuthorFounderDtls5percent: [] }, party);
  const signerOf = (...persons: FormData[]) => {
    answer({ AuthorFounderDtls5percent: persons });
    return formData.verification_assesseeVerName ?? null;
  };
  const one = [person('Sita Patel', '2'), person('R. N. Dash'), person('R. N. DASH', '9')];
  const other = person('Anjali Behera');
  // The person with relation 2 is not proposed, and the two entries that differ only in capitals
  // and relation count as one signer. Another possible signer empties the proposal, and it returns
  // when he is gone from the list.
  expect([signerOf(...one), signerOf(...one, other), signerOf(...one)]).toEqual([
    'R. N. Dash',
    null,
    'R. N. Dash',
  ]);
  answer({ verification_fatherName: 'K. Dash' });
  // With the father named, a second possible signer no longer empties the proposal. It changes
  // only when the first signer has left the list.
  expect([signerOf(other, ...one), signerOf(other)]).toEqual(['R. N. Dash', 'Anjali Behera']);
});

const person = (Name: string, IDCode: string) =>
  row('AuthorFounderDtls5percent', { Name, IDCode, Relation: '9' });
const dash = person('R. N. Dash', 'ACHPD2281H');
const listed = (...persons: Answers[]) => ({ AuthorFounderDtls5percent: persons });

// A person counts as the same if either the full name or the PAN still agrees, so a correction of
// one of them keeps the father's name. A part of the name is not enough.
test.each<[what: string, answers: Answers, father: string | null]>([
  ['goes with a signer who is replaced in Part A', listed(person('Anjali Behera', 'BKRPB7302L')), null],
  ['stays when the name is corrected there', listed(person('Rabi N. Das', 'ACHPD2281H')), 'K. Dash'],
  ['goes with one whose name is a part of the other', listed(person('N. Dash', 'BKRPB7302L')), null],
  ['stays when the PAN is corrected there', listed(person('R. N. Dash', 'ACHPD2281K')), 'K. Dash'],
  ['stays while several can sign', listed(person('Anjali Behera', 'BKRPB7302L'), dash), 'K. Dash'],
  ['stays beside a signer who is typed', { verification_assesseeVerName: 'Anjali Behera' }, 'K. Dash'],
  [
    'goes with a signer whom a representative replaces',
    { AsseseeRepFlg: 'Y', AssesseeRep_RepName: 'M. Rao' },
    null,
  ],
])("the father's name %s", (_, changed, father) => {
  const { formData, answer } = openWith({ ...unsigned, ...listed(dash) }, party);
  // The father's name is given only after the signer was proposed, so that it belongs to him
  // before the change comes.
  answer({ verification_fatherName: 'K. Dash' });
  answer(changed);
  expect(formData.verification_fatherName ?? null).toBe(father);
});

test('a signer has the PAN that stands beside the name in the list of persons, and no other', () => {
  const persons = [dash, person('Anjali Behera', 'BKRPB7302L')];
  const { formData, answer, told } = openWith({ ...unsigned, ...listed(...persons) }, party);
  const panOf = (verification_assesseeVerName: string | null) => {
    answer({ verification_assesseeVerName });
    return formData.verification_assesseeVerPAN ?? null;
  };
  // Names are compared without regard to capitals or repeated spaces. The third name is not in the
  // list, so the PAN of the second person is cleared and not left behind.
  expect(['R. N. Dash', 'ANJALI  Behera', 'B. K. Panigrahi'].map(panOf)).toEqual([
    'ACHPD2281H',
    'BKRPB7302L',
    null,
  ]);
  const tellsOf = (verification_assesseeVerPAN: string) => {
    answer({ verification_assesseeVerPAN });
    return told(/VerPAN/).length > 0;
  };
  // The signer is still the one who is not in the list. A PAN that belongs to a listed person is
  // therefore reported, but one that nobody there has is accepted.
  expect(['ACHPD2281H', 'ABXPP4415D'].map(tellsOf)).toEqual([true, false]);
});
