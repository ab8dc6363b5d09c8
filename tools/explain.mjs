// Explains how a figure of a sample return is computed, or finds the rule with a message. After the figure there may
// be, in any order, the number of steps to follow back, another file of scenarios/, and other answers: npm run explain
// -- TaxPaid_BalTaxPayable 2 political-party ScheduleAI_Rent=50000
import { modules, prepare, stateOn } from '../scenarios/prepare';
import { figuresOf } from './figures';

const samples = import.meta.glob(['../scenarios/*.ts', '!../scenarios/*.test.ts']);
const { find, explain, labelOf, saying } = figuresOf(modules);

function refuse(message) {
  console.error(message);
  process.exit(1);
}

function figureCalled(name) {
  const found = find(name);
  if (found.length === 0)
    refuse(`No figure is called "${name}", and no message says it. Write a key or a part of a label.`);
  if (found.length === 1) return found[0];
  console.log(`${found.length} figures are called "${name}". Write the key of one:`);
  for (const field of found) console.log(`  ${field.id}  ${labelOf(field)}`);
  process.exit();
}

function answerOf({ kind }, text) {
  if (kind === 'tick') return text === 'true';
  if (!['amount', 'count', 'rate'].includes(kind)) return text;
  const number = Number(text.replaceAll(',', ''));
  return Number.isNaN(number) ? refuse(`"${text}" is no number.`) : number;
}

const [name, ...more] = process.argv.slice(2);
if (!name) refuse('Which figure? npm run explain -- TaxPaid_BalTaxPayable');
const rules = find(name).length > 0 ? [] : saying(name);
if (rules.length > 0) {
  console.log(rules.join('\n'));
  process.exit();
}
const figure = figureCalled(name);
let steps = 1;
let sample = 'charitable-trust';
const answers = {};
for (const word of more) {
  const [key, text] = word.split('=');
  if (text !== undefined) {
    const field = figureCalled(key);
    if (field.tables.length > 0) refuse(`${field.id} is a column: its rows can only be told by a sample.`);
    answers[field.key] = answerOf(field, text);
  } else if (/^\d+$/.test(word)) steps = Number(word);
  else sample = word;
}

const scenario = (await samples[`../scenarios/${sample}.ts`]?.())?.default;
if (!scenario?.answers) refuse(`scenarios/ has no sample return "${sample}".`);
const { formData } = prepare({ ...scenario.answers, ...answers }, stateOn(scenario.today));
console.log(explain(figure, formData, steps));
