import { enumeration, flag, idNumber, integer, list, nested, oneOf, real, record, text } from '../../records'

const ContractType = enumeration('ContractType', { debit: 'DEBIT', credit: 'CREDIT' })

/** For which card the host has opened the delivery. */
export class DeliveryContract extends record('DeliveryContract', {
  contractType: oneOf(ContractType).from('contract_type'),
  traceabilityId: text.from('traceability_id').optional(),
  productId: text.from('product_id').optional(),
  cardCode: text.from('card_code').optional(),
}) {}

export class DeliveryEta extends record('DeliveryEta', {
  /** Business days. */
  etaDays: integer.from('eta_days'),
}) {}

/** Where the card is to go. */
export class OrderProductsRequest extends record('OrderProductsRequest', {
  cardType: text.from('card_type'),
  lat: real,
  lng: real,
  addressId: idNumber.from('address_id').optional(),
  cardCode: text.from('card_code').optional(),
  productId: text.from('product_id').optional(),
}) {}

/** What the host says about the chosen address. */
export class DeliveryAddress extends record('DeliveryAddress', {
  address: text,
  store: nested(OrderProductsRequest),
}) {}

// What follows is only carried to the host.
class CheckoutContextState extends record('CheckoutContextState', {
  deliveryMethod: text.from('delivery_method'),
  isMarketplace: text.from('is_marketplace'),
  productsQty: text.from('products_qty'),
  storeType: text.from('store_type'),
  subVertical: text.from('sub_vertical'),
  totalProductsPrice: text.from('total_products_price'),
  unitsQty: text.from('units_qty'),
  vertical: text,
  productsWeightQty: text.from('products_weight_qty'),
  userLat: text.from('user_lat'),
  userLng: text.from('user_lng'),
  storeLat: text.from('store_lat'),
  storeLng: text.from('store_lng'),
  polygonSize: text.from('polygon_size'),
  shoppingCartId: text.from('shopping_cart_id'),
  products: text,
}) {}

export class CardRequestCheckoutContext extends record('CardRequestCheckoutContext', {
  component: text,
  context: text,
  resolver: text,
  state: nested(CheckoutContextState),
  stores: list(idNumber),
}) {}

class CardDesignDetail extends record('CardDesignDetail', {
  icon: text,
  description: text,
  type: text.optional(),
}) {}

class CardAgreement extends record('CardAgreement', {
  agreementCode: text.from('agreement_code'),
  required: flag,
  description: text,
}) {}

class CardSpecialEditionItem extends record('CardSpecialEditionItem', { icon: text, description: text }) {}

class CardSpecialEdition extends record('CardSpecialEdition', {
  title: text,
  image: text,
  description: text,
  details: list(nested(CardSpecialEditionItem)),
}) {}

class CardDesign extends record('CardDesign', {
  id: idNumber,
  name: text,
  previewIcon: text.from('preview_icon'),
  frontImage: text.from('front_image'),
  backImage: text.from('back_image'),
  backgroundImage: text.from('background_image'),
  confirmationImage: text.from('confirmation_image').optional(),
  details: list(nested(CardDesignDetail)).optional(),
  steps: list(text).optional(),
  agreements: list(nested(CardAgreement)).optional(),
  specialEdition: nested(CardSpecialEdition).from('special_edition').optional(),
}) {}

/** How the card can come to an address. */
export class OrderProductsResponse extends record('OrderProductsResponse', {
  cardCode: text.from('card_code'),
  /** The store that brings it. Where none does, a courier will. */
  storeId: idNumber.from('store_id').optional(),
  products: list(nested(CardDesign)),
  /** By which the host finds the hours of that store. */
  cpgRequest: nested(CardRequestCheckoutContext).from('cpg_request').optional(),
}) {}
