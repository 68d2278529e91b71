import { ACCOUNT_PHRASES } from './account';
import { BROWSE_PHRASES } from './browse';
import { BROWSE_FILTER_PHRASES } from './browseFilters';
import { BUSINESS_PHRASES } from './business';
import { CAREER_PHRASES } from './careers';
import { CAR_PHRASES } from './cars';
import { CAR_TOOL_PHRASES } from './carTools';
import { CATEGORY_PHRASES } from './categories';
import { CATALOGUE_STUDIO_PHRASES } from './catalogueStudio';
import { CHAT_PHRASES } from './chat';
import { COMMERCE_PHRASES } from './commerce';
import { COMPONENT_PHRASES } from './componentSpecs';
import { CONDITION_PHRASES } from './conditionReports';
import { CONVERSATION_PHRASES } from './conversation';
import { EGYPT_PHRASES } from './egypt';
import { EXPERT_PHRASES } from './expert';
import { EXPERT_SECTOR_PHRASES } from './expertSectors';
import { EXPLORE_PHRASES } from './explore';
import { HIRING_PHRASES } from './hiring';
import { HOME_PHRASES } from './home';
import { JOURNEY_PHRASES } from './journeys';
import { KIT_PHRASES } from './kit';
import { LISTING_PHRASES } from './listing';
import { MARKET_EXTRAS_PHRASES } from './marketExtras';
import { MARKET_PHRASES } from './markets';
import { NOTIFICATIONS_PHRASES } from './notifications';
import { OWN_LISTING_PHRASES } from './ownListings';
import { PARTNER_PHRASES } from './partners';
import { PAYMENT_PHRASES } from './payments';
import type { Phrases } from './phrases';
import { PLACE_PHRASES } from './places';
import { PLANNING_PHRASES } from './planning';
import { PROFILE_PHRASES } from './profile';
import { PROPERTIES_PHRASES } from './properties';
import { PROPERTY_MARKET_PHRASES } from './propertyMarket';
import { PUBLISH_PHRASES } from './publish';
import { PUBLISH_PANEL_PHRASES } from './publishPanels';
import { RENTAL_PHRASES } from './rentals';
import { REWARD_PHRASES } from './rewards';
import { SALE_PHRASES } from './sale';
import { SECURITY_PHRASES } from './security';
import { SELLER_PHRASES } from './seller';
import { SELLER_TOOL_PHRASES } from './sellerTools';
import { SERVER_PHRASES } from './server';
import { SERVICES_HUB_PHRASES } from './servicesHub';
import { SETTINGS_PHRASES } from './settings';
import { SHELL_PHRASES } from './shell';
import { SHOP_PHRASES } from './shop';
import { SHOP_RULE_PHRASES } from './shopRules';
import { SIGN_IN_PHRASES } from './signIn';
import { SPECIALISTS_PHRASES } from './specialists';
import { STAFF_PHRASES } from './staff';
import { STAY_PHRASES } from './stay';
import { STORE_STUDIO_PHRASES } from './storeStudio';
import { STORIES_PHRASES } from './stories';
import { STUDIO_PHRASES } from './studio';
import { SUPPORT_PHRASES } from './support';
import { STORE_RELATION_PHRASES } from './storeRelations';
import { TOOLS_PHRASES } from './tools';
import { TRADE_PHRASES } from './trade';
import { VERTICAL_PHRASES } from './verticals';
import { WORKSPACE_PHRASES } from './workspace';

/** In lookup order: the first table that holds a text gives its English. */
export const FEATURE_PHRASES: readonly Phrases[] = [
  CATEGORY_PHRASES,
  CAR_PHRASES,
  KIT_PHRASES,
  SHELL_PHRASES,
  BROWSE_PHRASES,
  BROWSE_FILTER_PHRASES,
  HOME_PHRASES,
  EXPLORE_PHRASES,
  LISTING_PHRASES,
  SELLER_PHRASES,
  SALE_PHRASES,
  VERTICAL_PHRASES,
  ACCOUNT_PHRASES,
  PROFILE_PHRASES,
  SETTINGS_PHRASES,
  SIGN_IN_PHRASES,
  SECURITY_PHRASES,
  PUBLISH_PHRASES,
  PUBLISH_PANEL_PHRASES,
  OWN_LISTING_PHRASES,
  CHAT_PHRASES,
  CONVERSATION_PHRASES,
  NOTIFICATIONS_PHRASES,
  STORIES_PHRASES,
  COMMERCE_PHRASES,
  PAYMENT_PHRASES,
  REWARD_PHRASES,
  SHOP_PHRASES,
  STUDIO_PHRASES,
  WORKSPACE_PHRASES,
  STORE_RELATION_PHRASES,
  TRADE_PHRASES,
  MARKET_EXTRAS_PHRASES,
  SELLER_TOOL_PHRASES,
  BUSINESS_PHRASES,
  CATALOGUE_STUDIO_PHRASES,
  STORE_STUDIO_PHRASES,
  COMPONENT_PHRASES,
  SHOP_RULE_PHRASES,
  SPECIALISTS_PHRASES,
  JOURNEY_PHRASES,
  SERVICES_HUB_PHRASES,
  CAREER_PHRASES,
  EXPERT_PHRASES,
  EXPERT_SECTOR_PHRASES,
  HIRING_PHRASES,
  PROPERTIES_PHRASES,
  CONDITION_PHRASES,
  TOOLS_PHRASES,
  PLANNING_PHRASES,
  CAR_TOOL_PHRASES,
  PROPERTY_MARKET_PHRASES,
  STAY_PHRASES,
  PARTNER_PHRASES,
  RENTAL_PHRASES,
  SUPPORT_PHRASES,
  STAFF_PHRASES,
  MARKET_PHRASES,
  PLACE_PHRASES,
  EGYPT_PHRASES,
];

/** Texts that the server sends for display. */
export const GENERAL_PHRASES: readonly Phrases[] = [SERVER_PHRASES];
