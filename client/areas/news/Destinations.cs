using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.BookTop;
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
using Wire = Solvane.Share.Enums.ConductingWire;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The places of the game, with the names by which links, missions and the concierge lead there.</summary>
internal static class Destinations
{
    private static readonly (Place Go, Enum[] Names)[] places =
    [
        (static _ => QuestContext.NavigateQuestAsync(QuestAreaMapCalledFrom.Home), [Link.QuestTop, Wire.QuestTop, Advice.NormalQuest, Advice.RareMonsterAppear, Advice.RankUp, Advice.FlexNormalQuest]),
        (static _ => Push(new EventQuestSelectionSceneArgs(true)), [Link.EventTop, Advice.SelectionQuest, Advice.AdventQuest, Advice.PowerBoost, Advice.FlexAdventQuest]),
        (Screen(static () => new EventQuestSelectionSceneArgs(true) { IsTicket = true }), [Advice.TicketQuest]),
        (Screen(static () => new EventCalendarSceneArgs()), [Link.Schedule]),
        (Screen(static () => new ColosseumTopSceneArgs()), [Wire.ColosseumTop, Advice.FlexColosseum]),
        (Screen(static () => new ScenarioStoryListSceneArgs()), [Advice.LookBackScenario]),

        (Screen(static () => new DeckEditSceneArgs()), [Link.DeckTop, Wire.DackEdit]),
        (Screen(static () => new DeckEditSceneArgs(DeckTabType.Accessory)), [Advice.LockedAccessorySlot, Advice.UnsetAccessorySlot]),
        (Screen(static () => new CharacterGrowSceneArgs()), [Link.CharacterGrowTop, Wire.CharacterGrow, Advice.CharacterGrow]),
        (Screen(static () => new CharacterGrowBulkSceneArgs()), [Wire.CharacterGrowBulk]),
        (Screen(static () => new CharacterSkillGrowSceneArgs()), [Link.SkillGrowTop, Wire.CharacterSkillGrow]),
        (Screen(static () => new CharacterEvolutionSceneArgs()), [Link.CharactorEvolutionTop, Wire.CharacterEvolution, Advice.CharacterEvolve]),
        (Screen(static () => new JobTreeSceneArgs { TargetDeck = Deck, IsBoardChange = true, CanChangeRole = true }), [Wire.CurrentJobTree]),
        (Screen(static () => new JobBoardSceneArgs { TargetJobId = Deck.Job.JobId, CanChangeRole = true }), [Link.JobGrow, Advice.JobBoard]),
        (Screen(static () => new JobBoardSceneArgs { TargetJobId = Deck.Job.JobId, CanChangeRole = false }), [Wire.JobBoardTop]),
        (static open => BookTop.RenewCharacterBooks().SelectMany(_ => open(new CharacterBookSceneArgs())), [Link.CharacterBook, Advice.CharacterBookReward]),
        (static open => ApplicationContext.Current.User.UserAccessoryBook.FetchAsync().SelectMany(_ => open(new AccessoryBookSceneArgs())), [Link.AccessoryBook, Advice.AccessoryBookReward]),

        (Screen(static () => new MyTownTopSceneArgs()), [Link.MyTown, Wire.MyTownTop, Advice.GatherItem, Advice.GatherExpedition, Advice.FlexMyTown]),
        (Screen(static () => new CrafterTopSceneArgs()), [Link.CreationTop, Wire.AccessoryCraftTop, Advice.AccessoryCraft, Advice.AccessoryMix, Advice.FlexCrafter]),
        (Screen(static () => new AccessoryMixBaseSelectSceneArgs()), [Link.AccessoryCompose, Wire.AccessoryMix]),
        (Screen(static () => new BazaarTopSceneArgs()), [Link.BazaarTop, Wire.BazaarTop, Advice.Bazaar, Advice.RareAccessoryCoupon, Advice.FlexBazaar]),
        (Screen(static () => new GachaTopSceneArgs()), [Link.GachaTop, Wire.GachaTop, Advice.TicketGacha, Advice.OneGilGacha, Advice.FlexGacha]),
        (Screen(static () => new GachaTopSceneArgs { SelectedTab = GachaPlace.FriendTab }), [Advice.FriendGacha]),
        (Screen(static () => new ShopTopSceneArgs()), [Link.ShopTop, Wire.ShopTop, Advice.Shop, Advice.FlexShop]),
        (Screen(static () => new PaymentPackListSceneArgs()), [Link.PaymentPackList]),
        (static _ => PaymentShopBannerType.BeginnerShop.NavigateAsync(), [Advice.BeginnerCheerPack]),
        (Screen(static () => new ShopListSceneArgs(DefaultShopIds.GilShop)), [Link.GilShop]),
        (Screen(static () => new ShopListSceneArgs(DefaultShopIds.MedalShop)), [Link.MedalShop]),
        (Screen(static () => new ShopListSceneArgs(DefaultShopIds.GoisuShop)), [Advice.GoisuShop]),
        (static _ => PaymentShop.ShowSelectAgePopupForJewelShopAsync(), [Link.GemShop]),

        (Screen(static () => new FriendTopSceneArgs()), [Wire.FriendTop, Advice.NewMessage]),
        (Screen(static () => new AddFriendSceneArgs()), [Wire.AddFriendTop]),
        (Screen(static () => new FriendRequestListSceneArgs()), [Advice.FriendRequest]),
        (Screen(static () => new GuildSearchConditionSceneArgs { IsIndividual = OwnGuildId is null }), [Wire.GuildSearchTop]),
        (Above(static () => new GuildPromptPopupSceneArgs()), [Advice.JoinGuild]),
        (static _ => GuildModelBase.NavigateOwnGuild(), [Link.GuildBattleTop, Wire.GuildTopOrIndependentTop, Advice.FlexGuild]),
        (static _ => GuildModelBase.NavigateOwnGuild(withUnload: true), [Link.GuildTop]),
        (static _ => CookingModel.NavigateToCooking(), [Link.CookingTop]),
        (static _ => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi), [Advice.GuildJoinRequest]),
        (static _ => GuildModelBase.NavigateGuildBattleTop(), [Wire.GvGTop, Advice.GuildBattleBefore, Advice.GuildBattleNow]),
        (static _ => OwnGuildId is { } id ? ChatContext.Instance.NavigateToTalkRoom(ChatRoomId.Guild(id)) : Observable.ReturnUnit(), [Advice.ChatOmikuji]),
        (static _ => NavigationService.Current.ShowMessagePopUpAsync("未實裝", "本功能未實裝").ToUnit(), [Wire.GuildPet, Wire.RagnarokTop]),

        (Screen(static () => new UserProfileSceneArgs(ApplicationContext.Current.Uid)), [Link.MyData]),
        (Screen(static () => new AvatarTopSceneArgs()), [Link.UserSetting, Advice.UserSetting]),
        (Screen(static () => new AvatarEditSceneArgs()), [Link.AvatarSetting]),
        (static _ => NavigationService.Current.NavigateAsync(new AvatarEditSceneArgs(), SceneStackOperation.None), [Wire.AvatarEdit]),
        (Screen(static () => new AutoSerifEditSceneArgs()), [Link.AutoSerifSetting]),
        (Screen(static () => new VoiceSettingSceneArgs()), [Link.VoiceSetting]),
        (Screen(static () => new EmotionSettingSceneArgs()), [Link.MotionSetting]),
        (Screen(static () => new StampSettingSceneArgs()), [Link.StampSetting]),
        (Screen(static () => new GiftBoxSceneArgs()), [Link.Gift, Advice.Gift]),
        (Screen(static () => new MissionSceneArgs()), [Link.Mission, Advice.DailyMission, Advice.WeeklyMission, Advice.FlexMission]),
        (Screen(static () => new MissionSceneArgs { TargetTabIndex = 0 }), [Advice.GuildUnionMission]),
        (Above(static () => new NewsSceneArgs()), [Link.NewsTop, Advice.NormalNewsReward, Advice.FlexNormalNews]),
        (Above(static () => new NewsSceneArgs { NewsViewType = NewsViewType.Movie }), [Advice.VideoNewsReward, Advice.BrenhallChannel, Advice.FlexVideoNews]),
        (Screen(static () => new SelfIntroductionSceneArgs(default)), [Advice.NiceToMeetYou]),
        (Screen(static () => new HelpTopSceneArgs()), [Link.HelpTop]),
        (Screen(static () => new SystemSettingSceneArgs()), [Link.SystemSettings]),
        (Above(static () => new AccountDataBackupSceneArgs()), [Link.DataBackup, Advice.AccountFederation]),
        (Above(static () => new JewelDetailsSceneArgs()), [Link.GemDetail]),
        (Screen(static () => new ContactIdSceneArgs()), [Link.Contact]),
        (Screen(static () => new TokushohoSceneArgs()), [Link.SpecifiedCommercialTransaction]),
        (Screen(static () => new UsePolicySceneArgs()), [Link.TermsOfService]),
    ];

    private delegate IObservable<Unit> Place(Func<SceneArgsBase, IObservable<Unit>> open);

    private static PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;

    private static long? OwnGuildId => GuildModel.Instance().GuildStatus.Value is { } guild ? guild.GuildId.Value : null;

    /// <summary>A name without a place leads nowhere.</summary>
    /// <param name="name">A link, the place of a mission or an advice.</param>
    /// <param name="open">Opens the place if it is a screen, which goes on top of the present one by itself.</param>
    public static Func<IObservable<Unit>> Of(Enum name, Func<SceneArgsBase, IObservable<Unit>>? open = null)
    {
        var place = Array.Find(places, place => place.Names.Contains(name)).Go;
        return () => place?.Invoke(open ?? Push) ?? Observable.ReturnUnit();
    }

    private static IObservable<Unit> Push(SceneArgsBase scene) => NavigationService.Current.NavigateAsync(scene);

    private static Place Screen(Func<SceneArgsBase> scene) => open => open(scene());

    private static Place Above(Func<SceneArgsBase> scene) => _ => NewsNavigation.OpenAbove(scene());
}
