import { onChangeIn } from '../../changes';

const DETAILS = '.showa4';

/** The details are asked for only while there is an amount that they explain. */
export default function () {
  onChangeIn('.opens_showa4', ({ value }) => {
    if (value > '0') return window.removeGrayOnForDiv(DETAILS);
    window.clearDivDataFromForm(DETAILS);
    window.grayOnForDiv(DETAILS);
  });
}
