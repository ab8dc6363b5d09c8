import { heard } from '../../engine/members';
import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { loading, unmask } from '../brenn-core/dialogs/busy';
import { ThemeIcon } from '../brenn-core/dialogs/icons';
import { navigate } from '../brenn-core/platform/router';
import { t } from '../brenn-core/texts/translate';
import { useWindowTitle } from '../brenn-core/texts/window-title';

/** A link of the breadcrumb: route and title. */
export type Step = [route: string, title: string];

interface ScreenProps {
  /** The name that identifies the screen to scripts. */
  label: string;
  title: string;
  help?: string;
  /** Shows an information icon before the help. */
  isInfo?: boolean;
  way?: Step[];
  /** The main action of the screen, shown next to its title. */
  action?: ComponentChildren;
  className?: string;
  children?: ComponentChildren;
}

/** Writes the name of the shown screen into the document, where scripts read it. */
export const prepareBreadcrum = heard((label: string) => {
  document.body.dataset.screen = label;
});

/**
 * The frame of every screen outside the return: breadcrumb, title and help. It hides the busy indicator and sets the
 * focus when the screen opens.
 */
export function Screen({
  label,
  title,
  help,
  isInfo,
  way = [],
  action,
  className = '',
  children,
}: ScreenProps) {
  const section = useRef<HTMLElement>(null);
  const heading = useRef<HTMLHeadingElement>(null);
  useWindowTitle(t(title));
  useLayoutEffect(() => {
    prepareBreadcrum(label);
    scrollTo(0, 0);
    unmask();
  }, []);
  // The busy indicator is modal, so nothing behind it can be focused before it is hidden.
  const isFree = !loading.value;
  const wasFree = useRef(false);
  useLayoutEffect(() => {
    if (!isFree || wasFree.current) return;
    wasFree.current = true;
    const first = section.current!.querySelector<HTMLElement>('[autofocus]') ?? heading.current!;
    first.focus({ preventScroll: true });
  }, [isFree]);
  return (
    <section ref={section} class={`screen ${className}`}>
      {way.length > 0 && (
        <nav aria-label={t('You are here')}>
          <ol class="breadcrumb">
            {way.map(([route, name]) => (
              <li key={route} class="breadcrumb-item">
                <a href={`/${route}`} onClick={(event) => follow(event, route)}>
                  {t(name)}
                </a>
              </li>
            ))}
            <li class="breadcrumb-item active" aria-current="page">
              {t(title)}
            </li>
          </ol>
        </nav>
      )}
      <header class="screen-head">
        <h1 ref={heading} tabIndex={-1}>
          {t(title)}
        </h1>
        {action}
      </header>
      {help && (
        <p class="screen-help">
          {isInfo && <ThemeIcon name="Info" alt="Info" />} {t(help)}
        </p>
      )}
      {children}
    </section>
  );
}

function follow(event: MouseEvent, route: string) {
  event.preventDefault();
  navigate(route);
}
