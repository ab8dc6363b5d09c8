import type { ComponentChildren } from 'preact';
import { useId, useLayoutEffect, useRef } from 'preact/hooks';
import { onNavigationStart } from '../platform/router';
import { ThemeIcon } from './icons';

interface Props {
  open: boolean;
  title: string;
  /** Shows an information icon in the title. */
  isInfo?: boolean;
  /** Called when the user presses Escape, too. */
  close: () => void;
  /** Whether the dialog stays open when another screen is shown. By default it is closed then. */
  stays?: boolean;
  children: ComponentChildren;
}

export function Dialog({ open, title, isInfo, close, stays, children }: Props) {
  const dialog = useRef<HTMLDialogElement>(null);
  const titleId = useId();
  useLayoutEffect(() => {
    if (open) dialog.current!.showModal();
    else dialog.current!.close();
  }, [open]);
  useLayoutEffect(() => (open && !stays ? onNavigationStart(close) : undefined), [open]);
  const onCancel = (event: Event) => {
    event.preventDefault();
    close();
  };
  return (
    <dialog ref={dialog} aria-labelledby={titleId} onCancel={onCancel}>
      <h2 id={titleId}>
        {isInfo && <ThemeIcon name="Info" alt="Info" />} {title}
      </h2>
      {open && children}
    </dialog>
  );
}

/** Opens or closes a pop-up. Its display is set here, because the style sheet hides pop-ups even when they are open. */
export function setOpen(popUp: HTMLElement, isOpen: boolean) {
  const isDialog = popUp instanceof HTMLDialogElement;
  popUp.style.display = isDialog ? 'revert' : isOpen ? 'block' : 'none';
  if (isDialog) popUp[isOpen ? 'showModal' : 'close']();
}
