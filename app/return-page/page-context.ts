/*
 * Passes the return page down the component tree, so usePage needs a PageProvider above its
 * caller.
 */
import { createContext } from 'preact';
import { useContext } from 'preact/hooks';
import type { ReturnPage } from './return-page';

const PageContext = createContext<ReturnPage | null>(null);
export const PageProvider = PageContext.Provider;

/** The return page around a component. */
export const usePage = () => useContext(PageContext)!;
