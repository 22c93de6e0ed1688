import {
  array,
  boolean,
  decoration,
  enumeration,
  integer,
  nested,
  number,
  numericId,
  picklist,
  record,
  string,
} from '../../records'

const ContractType = enumeration('ContractType', { debit: 'DEBIT', credit: 'CREDIT' })

/** Identifies the card to deliver. The host provides this data. */
export class DeliveryContract extends record('DeliveryContract', {
  contractType: picklist(ContractType).from('contract_type'),
  traceabilityId: string.from('traceability_id').optional(),
  productId: string.from('product_id').optional(),
  cardCode: string.from('card_code').optional(),
}) {}

export class DeliveryEta extends record('DeliveryEta', {
  /** In business days. */
  etaDays: integer.from('eta_days'),
}) {}

/** The body of the request that loads the delivery options of an address. */
export class OrderProductsRequest extends record('OrderProductsRequest', {
  cardType: string.from('card_type'),
  lat: number,
  lng: number,
  addressId: numericId.from('address_id').optional(),
  cardCode: string.from('card_code').optional(),
  productId: string.from('product_id').optional(),
}) {}

/** Sent by the host when the user has selected an address. */
export class DeliveryAddress extends record('DeliveryAddress', {
  address: string,
  store: nested(OrderProductsRequest),
}) {}

// This data is only passed on from the backend to the host.

class CheckoutContextState extends record('CheckoutContextState', {
  deliveryMethod: string.from('delivery_method'),
  isMarketplace: string.from('is_marketplace'),
  productsQty: string.from('products_qty'),
  storeType: string.from('store_type'),
  subVertical: string.from('sub_vertical'),
  totalProductsPrice: string.from('total_products_price'),
  unitsQty: string.from('units_qty'),
  vertical: string,
  productsWeightQty: string.from('products_weight_qty'),
  userLat: string.from('user_lat'),
  userLng: string.from('user_lng'),
  storeLat: string.from('store_lat'),
  storeLng: string.from('store_lng'),
  polygonSize: string.from('polygon_size'),
  shoppingCartId: string.from('shopping_cart_id'),
  products: string,
}) {}

export class CardRequestCheckoutContext extends record('CardRequestCheckoutContext', {
  component: string,
  context: string,
  resolver: string,
  state: nested(CheckoutContextState),
  stores: array(numericId),
}) {}

class CardDesignDetail extends record('CardDesignDetail', {
  icon: decoration,
  description: string,
  type: string.optional(),
}) {}

class CardAgreement extends record('CardAgreement', {
  agreementCode: string.from('agreement_code'),
  required: boolean,
  description: string,
}) {}

class CardSpecialEditionItem extends record('CardSpecialEditionItem', { icon: decoration, description: string }) {}

class CardSpecialEdition extends record('CardSpecialEdition', {
  title: string,
  image: decoration,
  description: string,
  details: array(nested(CardSpecialEditionItem)),
}) {}

class CardDesign extends record('CardDesign', {
  id: numericId,
  name: string,
  previewIcon: decoration.from('preview_icon'),
  frontImage: decoration.from('front_image'),
  backImage: decoration.from('back_image'),
  backgroundImage: decoration.from('background_image'),
  confirmationImage: string.from('confirmation_image').optional(),
  details: array(nested(CardDesignDetail)).optional(),
  steps: array(string).optional(),
  agreements: array(nested(CardAgreement)).optional(),
  specialEdition: nested(CardSpecialEdition).from('special_edition').optional(),
}) {}

/** The delivery options of an address. */
export class OrderProductsResponse extends record('OrderProductsResponse', {
  cardCode: string.from('card_code'),
  /** The store that delivers the card. If undefined, a courier delivers it. */
  storeId: numericId.from('store_id').optional(),
  products: array(nested(CardDesign)),
  /** The host needs this data to find the delivery slots of the store. */
  cpgRequest: nested(CardRequestCheckoutContext).from('cpg_request').optional(),
}) {}
