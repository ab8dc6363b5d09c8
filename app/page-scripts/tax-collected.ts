import { guarded } from '../../engine/members';
import { onChangeIn } from './changes';

const HEAD_OF_INCOME = 'TDSOthThanSalaryDtls_HeadOfIncome';
const YEAR = '#corvaneqivcmp_dropdown_82 [formcontrolname]';

/** The two ways of telling tax collected at source exclude each other: an answer to the first locks the second. */
export const lockSecondWay = (page: string) => () => {
  const section = `[myid="${page}_dynamic_id_61"]`;
  const lock = guarded(undefined, ({ value }: { value: string }) => {
    const { clearDivContent, clearADropdownValue } = window.FormHandlerUtils;
    if (value) clearDivContent(section);
    window.grey(section, value !== '', `input, select:not([formcontrolname="${HEAD_OF_INCOME}"])`);
    if (value) clearADropdownValue(YEAR);
  });
  onChangeIn('.locks_second_way', lock);
};
