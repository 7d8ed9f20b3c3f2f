using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>Follows the links of news, banners and web pages.</summary>
public static class NewsNavigation
{
    /// <summary>News can be read from the title, where there is no player yet whom a way could lead anywhere.</summary>
    internal static bool IsInGame =>
        Navigation.CurrentScene.Value?.SceneName != SceneNames.TitleWithMenu && Navigation.SceneStack.All(static place => place.Args.SceneName != SceneNames.TitleWithMenu);

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Types without a screen of their own lead nowhere.</summary>
    public static IObservable<Unit> NavigateByNavigationType(NewsNavigationType type) => type switch
    {
        NewsNavigationType.None => Observable.ReturnUnit(),
        NewsNavigationType.OfficialPage or NewsNavigationType.BrenhallChannel => Navigation.BackFirstAsync(OfficialPage.JumpToBrowser),
        NewsNavigationType.GemShop or NewsNavigationType.DataBackup => InGame(() => Navigation.BackFirstAsync(Destinations.Of(type))),
        _ => InGame(Destinations.Of(type, Replace)),
    };

    /// <summary>Opens a page in the player's browser.</summary>
    /// <param name="url">Without its scheme.</param>
    public static IObservable<Unit> NavigateByUrl(string url) => Navigation.BackFirstAsync(() => OutsidePage.OpenAsync("https://" + url));

    public static IObservable<Unit> NavigateUrlForReward(string url) => NavigateByUrl(url);

    public static IObservable<Unit> NavigateToNewsDetail(int id) => Navigation.BackFirstAsync(() => OpenNewsAbove(id));

    /// <param name="isContactUs">1 offers the player to write to the people who can help.</param>
    public static IObservable<Unit> NavigateToHelp(int id, int isContactUs) =>
        Navigation.BackFirstAsync(() => Help.ShowHelpPopup(new(id, isContactUs == 1)));

    public static IObservable<Unit> NavigateToFaq(int id, int isContactUs) => NavigateToHelp(id, isContactUs);

    public static IObservable<Unit> NavigateToCharacterBookDetail(int characterId) => InGame(() => CharacterMasterCache.ByCharacterId.ContainsKey(characterId)
        ? Replace(new CharacterBookDetailSceneArgs(characterId, CharacterBookDetailStatus.LvMax))
        : Observable.ReturnUnit());

    /// <summary>A gacha that isn't open leads to those that are.</summary>
    public static IObservable<Unit> NavigateToGachaDetail(int gachaId) => InGame(() => new SolvaneClient().Gacha.GetCurrentOpenGachaAsync().SelectMany(reply =>
        Array.Find(reply.CurrentOpenGacha, selection => selection.GachaResponses.Any(gacha => gacha.GachaId == gachaId)) is { } found
            ? Replace(GachaDetailSceneArgs.Create(found, GachaPlace.None, reply.NoticesOf(found), new(found.DrawCountByGachaId), unreadResult: reply.UnreadLotteryOmake))
            : NavigateByNavigationType(NewsNavigationType.GachaTop)));

    /// <summary>Hands the reward of a news to the player and shows it.</summary>
    public static IObservable<Unit> NavigateToGetReward(int newsId) => InGame(() => News.GetReward(newsId)
        .Do(static reply => ApplicationContext.Current.User.ReplaceUserData(reply.SolvaneUserDataResponse))
        .EvenIfLeft()
        .SelectMany(static reply => OpenAbove(new NewsGotRewardPopupSceneArgs(reply.NewsRewardMasterResponse))));

    /// <summary>Opens a popup, or a screen that covers the present one.</summary>
    internal static IObservable<Unit> OpenAbove(SceneArgsBase scene) => Navigation.NavigateAsync(scene, keepCurrentScene: true);

    /// <summary>Nothing opens if there is no such news any more.</summary>
    internal static IObservable<Unit> OpenNewsAbove(int id) => News.GetTargetUserNews(id)
        .SelectMany(static news => news is null ? Observable.Return(Unit.Default) : OpenAbove(new NewsDetailPopupSceneArgs(news)));

    /// <summary>Whoever follows a link leaves for good what lies behind.</summary>
    private static IObservable<Unit> Replace(SceneArgsBase scene) => Navigation.NavigateWithUnloadSelfAsync(scene);

    private static IObservable<Unit> InGame(Func<IObservable<Unit>> way) => IsInGame ? way() : Navigation.TellAsync(Term.Chat.ConfirmDialogTitle, "請先進入遊戲，再從公告前往。");
}
