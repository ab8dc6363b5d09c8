import { useComputed } from '@preact/signals';
import { createContext, type ComponentType } from 'preact';
import { useContext } from 'preact/hooks';
import type { ElementData } from '../../../form/define';
import type { Sheet } from './sheet';

const SheetContext = createContext<Sheet | null>(null);
export const SheetProvider = SheetContext.Provider;

/** The fields among which a component stands: those of the page's body or of a row editor. */
export const useSheet = () => useContext(SheetContext)!;
export const usePage = () => useSheet().page;

/** What the return holds for a field; who shows it is drawn anew only when that changes. */
export function useAnswer(key: string): unknown {
  const sheet = useSheet();
  return useComputed(() => sheet.read(key)).value;
}

const ElementsContext = createContext<ComponentType<{ elements: ElementData[] }>>(() => null);
export const ElementsProvider = ElementsContext.Provider;

/** Draws what stands inside a question or a row: any elements again. */
export const useElements = () => useContext(ElementsContext);

const LevelContext = createContext(2);
export const LevelProvider = LevelContext.Provider;

/** The level of the next heading: sections may stand in sections. */
export const useLevel = () => useContext(LevelContext);

const TitleContext = createContext<string | undefined>(undefined);
export const TitleProvider = TitleContext.Provider;

/** The id of the title of the section around a component. */
export const useTitle = () => useContext(TitleContext);
