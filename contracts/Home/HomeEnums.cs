namespace Solvane.Share.Enums;

public enum BannerLinkCategory
{
    Gacha = 10,
    EventQuest = 20,
    GuildBattleRankingBattleEvent = 30,
    MyTown = 40,
    Cooking = 50,
    News = 1000,
    Help = 1010,
    WebBrowser = 2000,
    AppliLINE = 3000,
}

public enum ConciergeRecommendAction
{
    None = 0,
    FriendGacha = 1,
    NormalQuest = 2,
    SelectionQuest = 3,
    TicketQuest = 4,
    GatherItem = 5,
    GatherExpedition = 6,
    Bazaar = 7,
    AccessoryCraft = 8,
    AccessoryMix = 9,
    CharacterGrow = 10,
    CharacterEvolve = 11,
    JobBoard = 12,
    JoinGuild = 13,
    ChatOmikuji = 14,
    TicketGacha = 15,
    DailyMission = 16,
    WeeklyMission = 17,
    GuildUnionMission = 18,
    CharacterBookReward = 19,
    AccessoryBookReward = 20,
    Gift = 21,
    NormalNewsReward = 22,
    VideoNewsReward = 23,
    NewMessage = 24,
    GuildJoinRequest = 25,
    FriendRequest = 26,
    Shop = 27,
    DoTheBest = 28,
    BrenhallChannel = 29,
    RareAccessoryCoupon = 30,
    BeginnerCheerPack = 31,
    AdventQuest = 32,
    AdventQuestWalkThrough = 33,
    PowerBoost = 34,
    GuildBattleBefore = 35,
    GuildBattleNow = 36,
    RareMonsterAppear = 37,
    LockedAccessorySlot = 38,
    MakeFriend = 39,
    UnsetAccessorySlot = 40,
    Quiz = 41,
    GoisuShop = 42,
    NiceToMeetYou = 43,
    AccountFederation = 44,
    OneGilGacha = 45,
    LookBackScenario = 46,
    UserSetting = 47,
    Power1000 = 48,
    Power2000 = 49,
    Power3000 = 50,
    Power4000 = 51,
    Power5000 = 52,
    RankUp = 53,
    FlexNormalQuest = 90000,
    FlexAdventQuest = 90001,
    FlexColosseum = 90002,
    FlexGacha = 90003,
    FlexNormalNews = 90004,
    FlexVideoNews = 90005,
    FlexNewsDetail = 90006,
    FlexMission = 90007,
    FlexGuild = 90008,
    FlexMyTown = 90009,
    FlexCrafter = 90010,
    FlexBazaar = 90011,
    FlexShop = 90012,
}

public enum EventCalendarArticleType
{
    News = 1,
    Article = 2,
}

public enum EventNavigationType
{
    None = 0,
    WebView = 1,
}

public enum HomeGachaBalloonType
{
    Normal = 0,
    SelectionGacha = 1000,
    TreasureGacha = 2000,
    DivineGachaFestival = 11000,
    InfernalGachaFestival = 12000,
    NewYearSpecialGacha = 21000,
}

public enum HomeGachaViewType
{
    Normal = 0,
    SelectionGacha = 1000,
    TreasureGacha = 2000,
    DivineGachaFestival = 11000,
    InfernalGachaFestival = 12000,
    NewYearSpecialGacha = 21000,
}

public enum NaviCharaCampMessageCategory
{
    None = 0,
    test = 1,
    BazaarTop = 11,
    BazaarListingTop = 12,
    BazaarPurchaseTop = 13,
    ShopTop = 21,
    ShopJewel = 22,
    ColosseumTop = 31,
    ColosseumFriendBattle = 32,
    CrafterApprenticeTop = 10100,
    CrafterSmithingTop = 100,
    CrafterSewingTop = 200,
    CrafterCraftworkTop = 300,
    CrafterAlchemyTop = 400,
}

public enum NaviCharaCampMessageType
{
    Transition = 0,
    Time = 1,
    Touch = 2,
    AfterTransition = 3,
}

public enum NewsCategory
{
    FromOperator = 100,
    AppUpdate = 200,
    Campaign = 300,
    Gacha = 400,
    Event = 500,
    Issue = 600,
    Preview = 700,
    Strategy = 800,
    BrenhallChannel = 900,
    IntroVideo = 910,
    Maintenance = 999,
}

public enum NewsNavigationType
{
    None = 0,
    QuestTop = 10010,
    TargetQuestTop = 10020,
    EventTop = 10030,
    TargetQuest = 10040,
    Schedule = 10050,
    GachaTop = 20010,
    FriendGachaTop = 20020,
    DeckTop = 30010,
    CharacterGrowTop = 40010,
    SkillGrowTop = 40020,
    CharactorEvolutionTop = 40030,
    JobGrow = 40040,
    AccessoryCompose = 40050,
    GuildTop = 50010,
    GuildInformation = 50020,
    GuildBattleTop = 50030,
    CookingTop = 510010,
    MyTown = 60010,
    CreationTop = 60020,
    BazaarTop = 60030,
    ShopTop = 60040,
    GilShop = 60050,
    MedalShop = 60060,
    GemShopTop = 60070,
    MyData = 70010,
    UserSetting = 70020,
    AvatarSetting = 70030,
    VoiceSetting = 70040,
    AutoSerifSetting = 70050,
    MotionSetting = 70060,
    StampSetting = 70070,
    Gift = 80010,
    Mission = 90010,
    GemShop = 100010,
    NewsTop = 110010,
    NewsDetail = 11020,
    HelpTop = 120010,
    HelpDetail = 120020,
    CharacterBook = 130010,
    AccessoryBook = 130020,
    OfficialPage = 140010,
    SystemSettings = 140020,
    DataBackup = 140030,
    GemDetail = 140040,
    Contact = 140050,
    SpecifiedCommercialTransaction = 140060,
    TermsOfService = 140070,
    BrenhallChannel = 150010,
    PaymentPackList = 170010,
}

public enum NewsViewType
{
    Normal = 0,
    Movie = 1,
}
