using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Logics;
using Advice = Solvane.Share.Enums.ConciergeRecommendAction;
using Link = Solvane.Share.Enums.NewsNavigationType;
using Place = System.Func<System.IObservable<System.Reactive.Unit>>;
using Wire = Solvane.Share.Enums.ConductingWire;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The places of the game, with the names by which links, missions and the concierge lead there.</summary>
internal static class Destinations
{
    private static readonly (Place Go, Enum[] Names)[] places =
    [
        (static () => QuestContext.NavigateQuestAsync(QuestAreaMapCalledFrom.Home), [Link.QuestTop, Wire.QuestTop, Advice.NormalQuest, Advice.RareMonsterAppear, Advice.RankUp, Advice.FlexNormalQuest]),
        (Push(static () => new EventQuestSelectionSceneArgs(true)), [Link.EventTop, Advice.SelectionQuest, Advice.AdventQuest, Advice.PowerBoost, Advice.FlexAdventQuest]),
        (Push(static () => new EventQuestSelectionSceneArgs(true) { IsTicket = true }), [Advice.TicketQuest]),
        (Push(static () => new EventCalendarSceneArgs()), [Link.Schedule]),
        (Push(static () => new ColosseumTopSceneArgs()), [Wire.ColosseumTop, Advice.FlexColosseum]),
        (Push(static () => new ScenarioStoryListSceneArgs()), [Advice.LookBackScenario]),

        (Push(static () => new DeckEditSceneArgs()), [Link.DeckTop, Wire.DackEdit]),
        (Push(static () => new DeckEditSceneArgs(DeckTabType.Accessory)), [Advice.LockedAccessorySlot, Advice.UnsetAccessorySlot]),
        (Push(static () => new CharacterGrowSceneArgs()), [Link.CharacterGrowTop, Wire.CharacterGrow, Advice.CharacterGrow]),
        (Push(static () => new CharacterGrowBulkSceneArgs()), [Wire.CharacterGrowBulk]),
        (Push(static () => new CharacterSkillGrowSceneArgs()), [Link.SkillGrowTop, Wire.CharacterSkillGrow]),
        (Push(static () => new CharacterEvolutionSceneArgs()), [Link.CharactorEvolutionTop, Wire.CharacterEvolution, Advice.CharacterEvolve]),
        (Push(static () => new JobTreeSceneArgs { TargetDeck = Deck, IsBoardChange = true, CanChangeRole = true }), [Wire.CurrentJobTree]),
        (Push(static () => new JobBoardSceneArgs { TargetJobId = Deck.Job.JobId, CanChangeRole = true }), [Link.JobGrow, Advice.JobBoard]),
        (Push(static () => new JobBoardSceneArgs { TargetJobId = Deck.Job.JobId, CanChangeRole = false }), [Wire.JobBoardTop]),
        (Push(static () => new CharacterBookSceneArgs()), [Link.CharacterBook, Advice.CharacterBookReward]),
        (Push(static () => new AccessoryBookSceneArgs()), [Link.AccessoryBook, Advice.AccessoryBookReward]),

        (Push(static () => new MyTownTopSceneArgs()), [Link.MyTown, Wire.MyTownTop, Advice.GatherItem, Advice.GatherExpedition, Advice.FlexMyTown]),
        (Push(static () => new CrafterTopSceneArgs()), [Link.CreationTop, Wire.AccessoryCraftTop, Advice.AccessoryCraft, Advice.AccessoryMix, Advice.FlexCrafter]),
        (Push(static () => new AccessoryMixBaseSelectSceneArgs()), [Link.AccessoryCompose, Wire.AccessoryMix]),
        (Push(static () => new BazaarTopSceneArgs()), [Link.BazaarTop, Wire.BazaarTop, Advice.Bazaar, Advice.RareAccessoryCoupon, Advice.FlexBazaar]),
        (Push(static () => new GachaTopSceneArgs()), [Link.GachaTop, Wire.GachaTop, Advice.TicketGacha, Advice.OneGilGacha, Advice.FlexGacha]),
        (Push(static () => new GachaTopSceneArgs { SelectedTab = GachaPlace.FriendTab }), [Advice.FriendGacha]),
        (Push(static () => new ShopTopSceneArgs()), [Link.ShopTop, Wire.ShopTop, Advice.Shop, Advice.FlexShop]),
        (Push(static () => new PaymentPackListSceneArgs()), [Link.PaymentPackList]),
        (static () => PaymentShopBannerType.BeginnerShop.NavigateAsync(), [Advice.BeginnerCheerPack]),
        (Push(static () => new ShopListSceneArgs(DefaultShopIds.GilShop)), [Link.GilShop]),
        (Push(static () => new ShopListSceneArgs(DefaultShopIds.MedalShop)), [Link.MedalShop]),
        (Push(static () => new ShopListSceneArgs(DefaultShopIds.GoisuShop)), [Advice.GoisuShop]),
        (static () => PaymentShop.ShowSelectAgePopupForJewelShopAsync(), [Link.GemShop]),

        (Push(static () => new FriendTopSceneArgs()), [Wire.FriendTop]),
        (static () => ChatRoomFilterSet.NavigateToUnread(ChatRoomType.Peer), [Advice.NewMessage]),
        (Push(static () => new AddFriendSceneArgs()), [Wire.AddFriendTop]),
        (Push(static () => new FriendRequestListSceneArgs()), [Advice.FriendRequest]),
        (Push(static () => new GuildSearchConditionSceneArgs { IsIndividual = OwnGuildId is null }), [Wire.GuildSearchTop]),
        (static () => GuildPromptModel.Open(isAuto: false), [Advice.JoinGuild]),
        (static () => GuildModelBase.NavigateOwnGuild(), [Link.GuildBattleTop, Wire.GuildTopOrIndependentTop, Advice.FlexGuild]),
        (static () => GuildModelBase.NavigateOwnGuild(withUnload: true), [Link.GuildTop]),
        (static () => CookingModel.NavigateToCooking(), [Link.CookingTop]),
        (static () => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi), [Advice.GuildJoinRequest]),
        (static () => GuildModelBase.NavigateGuildBattleTop(), [Wire.GvGTop, Advice.GuildBattleBefore, Advice.GuildBattleNow]),
        (static () => OwnGuildId is { } id ? ChatContext.Instance.NavigateToTalkRoom(ChatRoomId.Guild(id)) : Observable.ReturnUnit(), [Advice.ChatOmikuji]),
        (static () => NavigationService.Current.ShowMessagePopUpAsync("未實裝", "本功能未實裝").ToUnit(), [Wire.GuildPet, Wire.RagnarokTop]),

        (Push(static () => new UserProfileSceneArgs(ApplicationContext.Current.Uid)), [Link.MyData]),
        (Push(static () => new AvatarTopSceneArgs()), [Link.UserSetting, Advice.UserSetting]),
        (Push(static () => new AvatarEditSceneArgs()), [Link.AvatarSetting, Wire.AvatarEdit]),
        (Push(static () => new AutoSerifEditSceneArgs()), [Link.AutoSerifSetting]),
        (Push(static () => new VoiceSettingSceneArgs()), [Link.VoiceSetting]),
        (Push(static () => new EmotionSettingSceneArgs()), [Link.MotionSetting]),
        (Push(static () => new StampSettingSceneArgs()), [Link.StampSetting]),
        (Push(static () => new GiftBoxSceneArgs()), [Link.Gift, Advice.Gift]),
        (Push(static () => new MissionSceneArgs()), [Link.Mission, Advice.DailyMission, Advice.WeeklyMission, Advice.FlexMission]),
        (Push(static () => new MissionSceneArgs { TargetTabIndex = 0 }), [Advice.GuildUnionMission]),
        (Above(static () => new NewsSceneArgs()), [Link.NewsTop, Advice.NormalNewsReward, Advice.FlexNormalNews]),
        (Above(static () => new NewsSceneArgs { NewsViewType = NewsViewType.Movie }), [Advice.VideoNewsReward, Advice.BrenhallChannel, Advice.FlexVideoNews]),
        (Push(static () => new SelfIntroductionSceneArgs(default)), [Advice.NiceToMeetYou]),
        (Push(static () => new HelpTopSceneArgs()), [Link.HelpTop]),
        (Push(static () => new SystemSettingSceneArgs()), [Link.SystemSettings]),
        (Above(static () => new AccountDataBackupSceneArgs()), [Link.DataBackup, Advice.AccountFederation]),
        (Above(static () => new JewelDetailsSceneArgs()), [Link.GemDetail]),
        (Push(static () => new ContactIdSceneArgs()), [Link.Contact]),
        (Push(static () => new TokushohoSceneArgs()), [Link.SpecifiedCommercialTransaction]),
        (Push(static () => new UsePolicySceneArgs()), [Link.TermsOfService]),
    ];

    private static PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;

    private static long? OwnGuildId => GuildModel.Instance().GuildStatus.Value is { } guild ? guild.GuildId.Value : null;

    /// <summary>A name without a place leads nowhere.</summary>
    public static Place Of(Enum name) => Array.Find(places, place => place.Names.Contains(name)).Go ?? (static () => Observable.ReturnUnit());

    private static Place Push(Func<SceneArgsBase> scene) => () => NavigationService.Current.NavigateAsync(scene());

    private static Place Above(Func<SceneArgsBase> scene) => () => NewsNavigation.OpenAbove(scene());
}
