import { getpaymentalert } from '../../brenn-core/gateway/filing';

const PLACES = ['above', 'below'];

/**
 * Messages of the portal about payments, in two places of two lines each. They are empty while the program is offline.
 */
export const PaymentNotices = () => (
  <>
    {PLACES.map((place) => (
      <div key={place} class="payment-notice">
        <div>{getpaymentalert(1, 'TTI')}</div>
        <div>{getpaymentalert(2, 'TTI')}</div>
      </div>
    ))}
  </>
);
