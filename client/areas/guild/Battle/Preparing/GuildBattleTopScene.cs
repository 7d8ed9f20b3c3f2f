/*
 * Runs the landing screen for guild battles. An arrival refreshes the battle model, then the guild
 * model, and only then lets the base arrival go on. The scene and its top presenter share one
 * battle model, and Fill has that presenter show the deck. The screen's own back button and the
 * global back both end in Leave, which goes to the top view of the player's own guild.
 */
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The guild's way to its battles: when the next one is, against whom, and everything to get ready for it.</summary>
public sealed class GuildBattleTopScene : PreparationSceneBase
{
    private const int ArticleId = 700010;
    private const int EntryArticleId = 700050;
    private const int RankArticleId = 700040;

    [Stored]
    public GuildBattleTopPresenter TopPresenter { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenterEntry { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenterGuildRank { get; set; } = null!;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    /// <summary>
    /// Built on first use and then kept, so the fetch and the presenter work on the same instance.
    /// It is disposed with the scene's other lifetime disposables.
    /// </summary>
    private GuildBattleModel Model => field ??= new GuildBattleModel(this).AddTo(LifetimeDisposables);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        TopPresenter.Scroll.ResetScrollPosition();

        return base.Enter(options);
    }

    /// <summary>
    /// While going back is barred this still returns an observable that completes, so the caller
    /// isn't left waiting and the screen simply stays.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? Leave() : Observable.ReturnUnit();

    /// <summary>A resident who leads the guild may only now have entered it, which the footer tells too.</summary>
    protected override IObservable<Unit> FetchAsync() => Model.Refresh().SelectMany(static _ => GuildModel.Instance().Initialize(withUnion: false));

    protected override void InitializeCore()
    {
        TopPresenter.Initialize(Model, SceneShared);
        HelpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
        HelpPromptButtonPresenterEntry.Initialize(EntryArticleId, SceneShared);
        HelpPromptButtonPresenterGuildRank.Initialize(RankArticleId, SceneShared);
        BindClick(BackButton, Leave);
    }

    protected override void Fill(Arrival arrival) => TopPresenter.ShowDeck();

    private static IObservable<Unit> Leave() => GuildModelBase.NavigateOwnGuild(FirstView.Top, withUnload: true);
}
