import type { ComponentChildren } from 'preact';
import { navigate } from '../brenn-core/platform/router';
import { t } from '../brenn-core/texts/translate';
import { Screen, type Step } from '../shell/screen';

const HOME: Step = ['offline/index_page', 'Home'];
const NEW_RETURN: Step = ['offline/prefil_returns', 'New return'];

interface Props {
  label: string;
  title: string;
  help?: string;
  isInfo?: boolean;
  /** The screens between the home screen and this one, for the breadcrumb. */
  way?: Step[];
  children: ComponentChildren;
}

/** A screen on the way to a new return. */
export const StartScreen = ({ way = [NEW_RETURN], ...props }: Props) => (
  <Screen {...props} way={[HOME, ...way]} className="narrow" />
);

interface ExitsProps {
  /** Where the Back button leads: a route, or a function that shows the previous step of the same screen. */
  back: string | (() => void);
  disabled?: boolean;
  /** Buttons that replace the submit button of a form. */
  children?: ComponentChildren;
}

/** The button to continue, with the one to go back beside it. */
export const Exits = ({ back, disabled, children }: ExitsProps) => (
  <div class="screen-exits">
    {children === undefined ? (
      <button type="submit" class="btn btn-primary" disabled={disabled}>
        {t('Continue')}
      </button>
    ) : (
      children
    )}
    <button
      type="button"
      class="btn btn-outline-secondary"
      onClick={typeof back === 'string' ? () => navigate(back) : back}
    >
      {t('Back')}
    </button>
  </div>
);
