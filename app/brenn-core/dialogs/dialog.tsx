import type { ComponentChildren } from 'preact';
import { useId, useLayoutEffect, useRef } from 'preact/hooks';
import { onNavigationStart } from '../platform/router';
import { ThemeIcon } from './icons';

interface Props {
  open: boolean;
  title: string;
  /** Tells something worth knowing, and shows it by its icon. */
  isInfo?: boolean;
  /** Escape does the same as the dialog's own Cancel. */
  close: () => void;
  /** It tells something: going elsewhere does not close it, as it does a question. */
  stays?: boolean;
  children: ComponentChildren;
}

/** A question that must be answered before anything else. */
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
