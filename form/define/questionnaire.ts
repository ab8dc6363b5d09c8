import { entity, oneOf, type EntityOf, type Text } from './fields';
import { page, to, type Elements, type Page } from './pages';

type Next = Parameters<typeof to>[0];

/**
 * An answer to a question of the questionnaire, with the event that opens the next page and the element in which that
 * page is shown.
 */
export interface GivenAnswer {
  value: string;
  says: Text;
  event: string;
  next: Next;
  place: string;
}

/**
 * An answer to a question: answer('Y', ['Yes', 'हाँ'], 'pre11', 'Pre11'). By default the next page is shown below this
 * one.
 */
export const answer = (
  value: string,
  says: Text,
  event: string,
  next: Next,
  place = 'maincontent',
): GivenAnswer => ({ value, says, event, next, place });

export interface Question {
  page: Page;
  /** The field with the answer; its key is the name of the page in capitals. */
  asked: EntityOf<Record<string, ReturnType<typeof oneOf>>>;
}

/** A page with a single question, where choosing an answer opens the next page. */
export function question(
  name: string,
  asks: Text,
  answers: GivenAnswer[],
  { help, before = [] }: { help?: Text; before?: Elements } = {},
): Question {
  const key = name.toUpperCase();
  const options = {
    name: `answers-${name}`,
    options: answers.map(({ value, says: [english, hindi] }) => [value, english, hindi] as const),
  };
  const asked = entity('', false, { [key]: oneOf(asks[0], asks[1], options, { help }) });
  return {
    asked,
    page: {
      ...page(`wizard_pages/${name}`, {
        title: asks,
        body: [...before, asked],
        leave: Object.fromEntries(
          answers.map(({ event, next, says }) => [event, to(next, 'validated', says)]),
        ),
      }),
      answers: Object.fromEntries(answers.map(({ value, event, place }) => [value, { event, place }])),
    },
  };
}
