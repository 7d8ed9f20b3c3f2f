using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>Follows the links of news, banners and web pages.</summary>
public static class NewsNavigation
{
    /// <summary>Links to parts of the game that aren't there yet, with their names.</summary>
    private static readonly Dictionary<NewsNavigationType, string> unbuilt = new()
    {
        [NewsNavigationType.GachaTop] = "抽卡",
        [NewsNavigationType.DeckTop] = "牌組編成",
        [NewsNavigationType.JobGrow] = "職業盤",
        [NewsNavigationType.CookingTop] = "公會料理",
        [NewsNavigationType.MyTown] = "小鎮",
        [NewsNavigationType.BazaarTop] = "市集",
        [NewsNavigationType.ShopTop] = "商店",
        [NewsNavigationType.GilShop] = "金幣商店",
        [NewsNavigationType.MedalShop] = "勳章商店",
        [NewsNavigationType.MyData] = "個人資料",
        [NewsNavigationType.UserSetting] = "造型",
        [NewsNavigationType.AvatarSetting] = "變更造型",
        [NewsNavigationType.VoiceSetting] = "語音設定",
        [NewsNavigationType.AutoSerifSetting] = "自動台詞設定",
        [NewsNavigationType.MotionSetting] = "動作設定",
        [NewsNavigationType.StampSetting] = "貼圖設定",
        [NewsNavigationType.Mission] = "任務",
        [NewsNavigationType.GemShop] = "魔寶石商店",
        [NewsNavigationType.DataBackup] = "資料備份",
        [NewsNavigationType.GemDetail] = "魔寶石明細",
        [NewsNavigationType.Contact] = "聯絡客服",
        [NewsNavigationType.SpecifiedCommercialTransaction] = "特定商業交易法標示",
        [NewsNavigationType.TermsOfService] = "使用規約",
        [NewsNavigationType.PaymentPackList] = "組合包",
    };

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Types without a screen of their own lead nowhere.</summary>
    public static IObservable<Unit> NavigateByNavigationType(NewsNavigationType type) => type switch
    {
        NewsNavigationType.NewsTop => OpenAbove(new NewsSceneArgs()),
        NewsNavigationType.EventTop => Navigation.NavigateAsync(new EventQuestSelectionSceneArgs(withFetch: true)),
        NewsNavigationType.Schedule => Navigation.NavigateAsync(new EventCalendarSceneArgs()),
        NewsNavigationType.Gift => Navigation.NavigateAsync(new GiftBoxSceneArgs()),
        NewsNavigationType.CharacterGrowTop => Navigation.NavigateAsync(new CharacterGrowSceneArgs()),
        NewsNavigationType.SkillGrowTop => Navigation.NavigateAsync(new CharacterSkillGrowSceneArgs()),
        NewsNavigationType.CharactorEvolutionTop => Navigation.NavigateAsync(new CharacterEvolutionSceneArgs()),
        NewsNavigationType.CharacterBook => Navigation.NavigateAsync(new CharacterBookSceneArgs()),
        NewsNavigationType.GuildTop => GuildModelBase.NavigateOwnGuild(withUnload: true),
        NewsNavigationType.GuildBattleTop => GuildModelBase.NavigateOwnGuild(),
        NewsNavigationType.SystemSettings => Navigation.NavigateAsync(new SystemSettingSceneArgs()),
        NewsNavigationType.HelpTop => Navigation.NavigateAsync(new HelpHowToPlaySceneArgs()),
        NewsNavigationType.CreationTop => Navigation.NavigateAsync(new CrafterTopSceneArgs()),
        NewsNavigationType.AccessoryCompose => Navigation.NavigateAsync(new AccessoryMixBaseSelectSceneArgs()),
        NewsNavigationType.AccessoryBook => Navigation.NavigateAsync(new AccessoryBookSceneArgs()),
        NewsNavigationType.OfficialPage or NewsNavigationType.BrenhallChannel => BackFirst(OfficialPage.JumpToBrowser),
        _ when unbuilt.TryGetValue(type, out var name) => NavigateToUnbuilt(name),
        _ => Observable.Return(Unit.Default),
    };

    /// <summary>Opens a page in the player's browser.</summary>
    /// <param name="url">Without its scheme.</param>
    public static IObservable<Unit> NavigateByUrl(string url) => BackFirst(() =>
    {
        Application.OpenAddress("https://" + url);
        return Observable.Return(Unit.Default);
    });

    public static IObservable<Unit> NavigateUrlForReward(string url) => NavigateByUrl(url);

    public static IObservable<Unit> NavigateToNewsDetail(int id) => BackFirst(() => OpenNewsAbove(id));

    /// <param name="isContactUs">1 offers the player to write to the people who can help.</param>
    public static IObservable<Unit> NavigateToHelp(int id, int isContactUs) =>
        BackFirst(() => Observable.Return(Unit.Default)).SelectMany(_ => OpenAbove(new HelpPopupSceneArgs(id, isContactUs == 1)));

    public static IObservable<Unit> NavigateToFaq(int id, int isContactUs) => NavigateToHelp(id, isContactUs);

    public static IObservable<Unit> NavigateToCharacterBookDetail(int characterId) => CharacterMasterCache.ByCharacterId.ContainsKey(characterId)
        ? Navigation.NavigateAsync(new CharacterBookDetailSceneArgs(characterId, CharacterBookDetailStatus.LvMax))
        : Observable.Return(Unit.Default);

    /// <summary>Hands the reward of a news to the player and shows it.</summary>
    public static IObservable<Unit> NavigateToGetReward(int newsId) => News.GetReward(newsId).SelectMany(static reply =>
    {
        ApplicationContext.Current.User.ReplaceUserData(reply.SolvaneUserDataResponse);
        return OpenAbove(new NewsGotRewardPopupSceneArgs(reply.NewsRewardMasterResponse));
    });

    /// <summary>Opens a popup, or a screen that covers the present one.</summary>
    internal static IObservable<Unit> OpenAbove(SceneArgsBase scene) => Navigation.NavigateAsync(scene, keepCurrentScene: true);

    /// <summary>Nothing opens if there is no such news any more.</summary>
    internal static IObservable<Unit> OpenNewsAbove(int id) => News.GetTargetUserNews(id)
        .SelectMany(static news => news is null ? Observable.Return(Unit.Default) : OpenAbove(new NewsDetailPopupSceneArgs(news)));

    /// <summary>The way back leads to the present screen.</summary>
    internal static IObservable<Unit> NavigateToUnbuilt(string name) => Navigation.NavigateAsync(new UnbuiltAreaSceneArgs(name));

    /// <summary>Closes the popup or page with the link before it goes on.</summary>
    private static IObservable<T> BackFirst<T>(Func<IObservable<T>> next) => Navigation.NavigateBackAsync(Unit.Default).SelectMany(_ => next());
}
