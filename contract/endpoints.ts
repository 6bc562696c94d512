import type { AccountEndpoints } from './account';
import type { AiEndpoints } from './ai';
import type { AlertPostEndpoints } from './alertPosts';
import type { AssetEndpoints } from './asset';
import type { BrandEndpoints } from './brands';
import type { ChallengeEndpoints } from './challenge';
import type { ChannelPostEndpoints } from './channelPosts';
import type { CheckoutEndpoints } from './checkout';
import type { CommunityEndpoints } from './community';
import type { ComplianceEndpoints } from './compliance';
import type { ConsentEndpoints } from './consent';
import type { CreatorEndpoints } from './creator';
import type { DiagnosticsEndpoints } from './diagnostics';
import type { DirectMessageEndpoints } from './directMessage';
import type { EarningsEndpoints } from './earnings';
import type { EventEndpoints } from './event';
import type { GroupEndpoints } from './group';
import type { GroupMessageEndpoints } from './groupMessage';
import type { HelpEndpoints } from './help';
import type { IncludedGroupsEndpoints } from './includedGroups';
import type { IntakeEndpoints } from './intake';
import type { JoinEndpoints } from './join';
import type { MemberEndpoints } from './members';
import type { ModerationEndpoints } from './moderation';
import type { NotificationEndpoints } from './notification';
import type { OrderEndpoints } from './orders';
import type { PhoneEndpoints } from './phone';
import type { PickEndpoints } from './picks';
import type { PlanEndpoints } from './plans';
import type { ProgramEndpoints } from './programs';
import type { PurchaseEndpoints } from './purchases';
import type { PushDeviceEndpoints } from './pushDevice';
import type { RealtimeEndpoints } from './realtime';
import type { ReelEndpoints } from './reels';
import type { ReferralEndpoints } from './referrals';
import type { SaveEndpoints } from './saves';
import type { ScreenEndpoints } from './screens';
import type { SearchEndpoints } from './search';
import type { SignInEndpoints } from './signIn';
import type { SubscriptionEndpoints } from './subscriptions';
import type { WebHostEndpoints } from './webHost';
import type { WhatsOnEndpoints } from './whatsOn';

/** Every endpoint of the platform; each area keeps its own in its own file. */
export interface Endpoints
  extends
    AccountEndpoints,
    AiEndpoints,
    AlertPostEndpoints,
    AssetEndpoints,
    BrandEndpoints,
    ChallengeEndpoints,
    ChannelPostEndpoints,
    CheckoutEndpoints,
    CommunityEndpoints,
    ComplianceEndpoints,
    ConsentEndpoints,
    CreatorEndpoints,
    DiagnosticsEndpoints,
    DirectMessageEndpoints,
    EarningsEndpoints,
    EventEndpoints,
    GroupEndpoints,
    GroupMessageEndpoints,
    HelpEndpoints,
    IncludedGroupsEndpoints,
    IntakeEndpoints,
    JoinEndpoints,
    MemberEndpoints,
    ModerationEndpoints,
    NotificationEndpoints,
    OrderEndpoints,
    PhoneEndpoints,
    PickEndpoints,
    PlanEndpoints,
    ProgramEndpoints,
    PurchaseEndpoints,
    PushDeviceEndpoints,
    RealtimeEndpoints,
    ReelEndpoints,
    ReferralEndpoints,
    SaveEndpoints,
    ScreenEndpoints,
    SearchEndpoints,
    SignInEndpoints,
    SubscriptionEndpoints,
    WebHostEndpoints,
    WhatsOnEndpoints {}
