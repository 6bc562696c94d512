import type { AccountEndpoints } from './account';
import type { AdministrationEndpoints } from './administration';
import type { AiEndpoints } from './ai';
import type { AlertPostEndpoints } from './alertPosts';
import type { AssetEndpoints } from './asset';
import type { AuditEndpoints } from './audit';
import type { BatchEndpoints } from './batches';
import type { BookingEndpoints } from './bookings';
import type { PhoneConsentEndpoints } from './phoneConsent';
import type { BrandEndpoints } from './brands';
import type { CalendarEndpoints } from './calendar';
import type { ChallengeEndpoints } from './challenge';
import type { ChannelPostEndpoints } from './channelPosts';
import type { CheckoutEndpoints } from './checkout';
import type { CommunityEndpoints } from './community';
import type { ComplianceEndpoints } from './compliance';
import type { ConsentEndpoints } from './consent';
import type { ConsultEndpoints } from './consults';
import type { CourseEndpoints } from './courses';
import type { CourseStudentEndpoints } from './courseStudents';
import type { CourseWriteEndpoints } from './courseWrites';
import type { CreatorEndpoints } from './creator';
import type { CredentialEndpoints } from './credentials';
import type { DiagnosticsEndpoints } from './diagnostics';
import type { AutoReplyEndpoints } from './autoReplies';
import type { ReplyDraftEndpoints } from './replyDrafts';
import type { DirectMessageEndpoints } from './directMessage';
import type { EarningsEndpoints } from './earnings';
import type { EventEndpoints } from './event';
import type { EventToolEndpoints } from './eventTools';
import type { EventWriteEndpoints } from './eventWrites';
import type { ExamGoalEndpoints } from './examGoal';
import type { PhotoWallEndpoints } from './photoWall';
import type { GiveawayEndpoints } from './giveaways';
import type { GroupEndpoints } from './group';
import type { GroupMessageEndpoints } from './groupMessage';
import type { HelpEndpoints } from './help';
import type { IncludedGroupsEndpoints } from './includedGroups';
import type { InsightEndpoints } from './insights';
import type { IntakeEndpoints } from './intake';
import type { JoinEndpoints } from './join';
import type { DeviceEndpoints } from './devices';
import type { LeavingEndpoints } from './leaving';
import type { LiveEndpoints } from './live';
import type { MarketEndpoints } from './market';
import type { FulfilmentEndpoints } from './marketOrders';
import type { ProductWriteEndpoints } from './productWrites';
import type { MemberEndpoints } from './members';
import type { MineSearchEndpoints } from './mineSearch';
import type { LinkEndpoints } from './links';
import type { ModerationEndpoints } from './moderation';
import type { NichePostEndpoints } from './nichePosts';
import type { NotificationEndpoints } from './notification';
import type { OfferEndpoints } from './offers';
import type { OrderEndpoints } from './orders';
import type { PhoneEndpoints } from './phone';
import type { PickEndpoints } from './picks';
import type { PlanEndpoints } from './plans';
import type { PreferenceEndpoints } from './preferences';
import type { ProfileEndpoints } from './profile';
import type { ProgramEndpoints } from './programs';
import type { ProtectionEndpoints } from './protection';
import type { PurchaseEndpoints } from './purchases';
import type { PushDeviceEndpoints } from './pushDevice';
import type { RealtimeEndpoints } from './realtime';
import type { ReelMakingEndpoints } from './reelMaking';
import type { ReelEndpoints } from './reels';
import type { ReferralEndpoints } from './referrals';
import type { ReminderEndpoints } from './reminders';
import type { SaveEndpoints } from './saves';
import type { ScreenEndpoints } from './screens';
import type { SearchEndpoints } from './search';
import type { SignInEndpoints } from './signIn';
import type { SocialEndpoints } from './social';
import type { StructuredPostEndpoints } from './structuredPosts';
import type { SubscriptionEndpoints } from './subscriptions';
import type { SummaryEndpoints } from './summaries';
import type { TaskEndpoints } from './tasks';
import type { TeamOrderEndpoints } from './teamOrders';
import type { TeamSubscriptionEndpoints } from './teamSubscriptions';
import type { TestEndpoints } from './tests';
import type { TournamentEndpoints } from './tournaments';
import type { VerificationEndpoints } from './verification';
import type { WebHostEndpoints } from './webHost';
import type { WhatsOnEndpoints } from './whatsOn';
import type { WorkEndpoints } from './work';
import type { WorkRequestEndpoints } from './workRequests';

/** Every endpoint of the platform; each area keeps its own in its own file. */
export interface Endpoints
  extends
    AccountEndpoints,
    AdministrationEndpoints,
    AiEndpoints,
    AlertPostEndpoints,
    AssetEndpoints,
    AuditEndpoints,
    BatchEndpoints,
    BookingEndpoints,
    PhoneConsentEndpoints,
    BrandEndpoints,
    CalendarEndpoints,
    ChallengeEndpoints,
    ChannelPostEndpoints,
    CheckoutEndpoints,
    CommunityEndpoints,
    ComplianceEndpoints,
    ConsentEndpoints,
    ConsultEndpoints,
    CourseEndpoints,
    CourseStudentEndpoints,
    CourseWriteEndpoints,
    CreatorEndpoints,
    CredentialEndpoints,
    DiagnosticsEndpoints,
    DirectMessageEndpoints,
    AutoReplyEndpoints,
    ReplyDraftEndpoints,
    EarningsEndpoints,
    EventEndpoints,
    EventToolEndpoints,
    EventWriteEndpoints,
    ExamGoalEndpoints,
    FulfilmentEndpoints,
    GiveawayEndpoints,
    PhotoWallEndpoints,
    GroupEndpoints,
    GroupMessageEndpoints,
    HelpEndpoints,
    IncludedGroupsEndpoints,
    InsightEndpoints,
    IntakeEndpoints,
    JoinEndpoints,
    DeviceEndpoints,
    LeavingEndpoints,
    LiveEndpoints,
    MarketEndpoints,
    ProductWriteEndpoints,
    MemberEndpoints,
    MineSearchEndpoints,
    LinkEndpoints,
    ModerationEndpoints,
    NichePostEndpoints,
    NotificationEndpoints,
    OfferEndpoints,
    OrderEndpoints,
    PhoneEndpoints,
    PickEndpoints,
    PlanEndpoints,
    PreferenceEndpoints,
    ProfileEndpoints,
    ProgramEndpoints,
    ProtectionEndpoints,
    PurchaseEndpoints,
    PushDeviceEndpoints,
    RealtimeEndpoints,
    ReelMakingEndpoints,
    ReelEndpoints,
    ReferralEndpoints,
    ReminderEndpoints,
    SaveEndpoints,
    ScreenEndpoints,
    SearchEndpoints,
    SignInEndpoints,
    SocialEndpoints,
    StructuredPostEndpoints,
    SubscriptionEndpoints,
    SummaryEndpoints,
    TaskEndpoints,
    TeamOrderEndpoints,
    TeamSubscriptionEndpoints,
    TestEndpoints,
    TournamentEndpoints,
    VerificationEndpoints,
    WebHostEndpoints,
    WhatsOnEndpoints,
    WorkEndpoints,
    WorkRequestEndpoints {}
