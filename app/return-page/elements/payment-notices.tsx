import { getpaymentalert } from '../../brenn-core/gateway/filing';

const PLACES = ['above', 'below'];

/** What the portal has to say before a payment, in two places of two lines each; offline it says nothing. */
export const PaymentNotices = () => (
  <>
    {PLACES.map((place) => (
      <div key={place} class="payment-notice">
        <div>{getpaymentalert(1)}</div>
        <div>{getpaymentalert(2)}</div>
      </div>
    ))}
  </>
);
