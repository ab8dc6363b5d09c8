import { useComputed } from '@preact/signals';
import { createContext, type ComponentType } from 'preact';
import { useContext } from 'preact/hooks';
import type { ElementData } from '../../../form/define';
import type { Sheet } from './sheet';

const SheetContext = createContext<Sheet | null>(null);
export const SheetProvider = SheetContext.Provider;

/** The sheet around a component: the page's body or a row editor. */
export const useSheet = () => useContext(SheetContext)!;
export const usePage = () => useSheet().page;

/** The value of a field in the return. The component is drawn again only when this value changes. */
export function useAnswer(key: string): unknown {
  const sheet = useSheet();
  return useComputed(() => sheet.read(key)).value;
}

const ElementsContext = createContext<ComponentType<{ elements: ElementData[] }>>(() => null);
export const ElementsProvider = ElementsContext.Provider;

/**
 * The component that draws nested elements. It is passed through the context, since importing it here would be
 * circular.
 */
export const useElements = () => useContext(ElementsContext);

const LevelContext = createContext(2);
export const LevelProvider = LevelContext.Provider;

/** The level of the next heading, which depends on how deep its section is nested. */
export const useLevel = () => useContext(LevelContext);

const TitleContext = createContext<string | undefined>(undefined);
export const TitleProvider = TitleContext.Provider;

/** The id of the title of the section around a component. */
export const useTitle = () => useContext(TitleContext);
