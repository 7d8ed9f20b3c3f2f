/*
 * Fills the three variants of the matching panel: guild against opponent, guild alone, and the
 * best members of the last battle. Each one lets the base class set the model and the countdown,
 * then subscribes to the parts of the model that it draws, so a refresh of the model redraws it
 * without further calls. Only the panel with an opponent also acts, as its battle button starts or
 * opens a battle.
 */
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>The guild and its opponent.</summary>
public sealed class MatchingVSViewPresenter : MatchingPanelPresenterBase
{
    [Stored]
    public GuildBattleSide OwnGuild { get; set; } = null!;

    [Stored]
    public GuildBattleSide EnemyGuild { get; set; } = null!;

    [Stored]
    public Button GoBattleButtton { get; set; } = null!;

    /// <summary>Stands in its place for members who don't take part.</summary>
    [Stored]
    public UIElement NomatchButton { get; set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared)
    {
        base.Initialize(argument, sceneShared);
        // One flag drives both buttons, once as it is and once negated, so they trade places. A
        // record without an opponent is filtered out, which leaves the two sides as they were last
        // drawn.
        new CompositeDisposable(
            Model.GoBattle.SubscribeToShow(GoBattleButtton),
            Model.GoBattle.Not().SubscribeToShow(NomatchButton),
            Model.Matching.OfType<GuildBattleMatchingResponse>().Where(static match => match.TargetGuild is not null).Subscribe(match =>
            {
                OwnGuild.Show(match.Guild, match.BattleGuild);
                EnemyGuild.Show(match.TargetGuild, match.TargetBattleGuild);
            }),
            GoBattleButtton.SubscribeClick(sceneShared.CanUserInput, GoBattle)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Chooses among three ways by the status of the match: start the battle, open its result or
    /// open the waiting screen. Matching is read without a null check, so a record must be loaded
    /// before the button can be clicked.
    /// </summary>
    private IObservable<Unit> GoBattle()
    {
        AnalyticsEvents.GuildBattle_ToGuildBattleField();
        var status = Model.Matching.Value!.MatchingStatus;
        if (status.IsFieldCreatable() && !Model.IsCounting)
        {
            // Made without a scene, so no scene's lifetime disposes it; Ensure is given that task
            // instead. The player may leave while the start is under way, so the model is
            // refreshed only if this presenter is still alive.
            var ready = new GuildBattleReady(null);
            return ready.TryStartGuildBattle(GuildBattleReady.Attempts).Ensure(ready.Dispose).SelectMany(_ => this.Alive() is null ? Observable.ReturnUnit() : Model.Refresh());
        }

        // Reached when the field can't be created yet or the countdown is still running. A
        // committed tournament battle leads to its result, and every other status to the waiting
        // screen.
        SolvaneSceneArgsBase next = status == GuildBattleMatchingStatus.TounamentBattleCommit ? new GuildBattleResultSceneArgs() : new GuildBattleReadySceneArgs();
        next.LoadingDisplay = LoadingDisplay.GetSceneChange();
        return NavigationService.Current.NavigateAsync(next, SceneStackOperation.Push);
    }
}

/// <summary>The guild alone, before its first battle.</summary>
public sealed class NoMatchVSViewPresenter : MatchingPanelPresenterBase
{
    [Stored]
    public GuildBattleSide OwnGuild { get; set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared)
    {
        base.Initialize(argument, sceneShared);
        // There is no battle record to go with the guild here, so the second argument is null.
        // Records without a guild are skipped and leave the side unchanged.
        Model.Matching.Where(static match => match?.Guild is not null).Subscribe(match => OwnGuild.Show(match!.Guild, null)).AddTo(LifetimeDisposables);
    }
}

/// <summary>The members who earned the most in the last battle.</summary>
public sealed class NoMatchLastResultPresenter : MatchingPanelPresenterBase
{
    [Stored]
    public TextElement OwnGuildName { get; set; } = null!;

    [Stored]
    public GuildRankAvatarPresenter RankAvatarPrefab { get; set; } = null!;

    [Stored]
    public UniformGrid BasePanel { get; set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared)
    {
        base.Initialize(argument, sceneShared);
        Model.Matching.Select(static match => match?.Guild?.Name).OfType<string>().SubscribeToText(OwnGuildName).AddTo(LifetimeDisposables);
        Model.GpRankedUsers.Subscribe(best =>
        {
            // One column for each member puts them all in a single row: three members give three
            // columns and the ranks 1 to 3. With nobody to show, the grid keeps one column and is
            // refilled with nothing.
            BasePanel.Columns.Value = Math.Max(1, best?.Length ?? 0);
            BasePanel.Refill(
                RankAvatarPrefab,
                (best ?? []).Select(static (entry, index) => new GuildRankAvatarModel(entry.User, entry.Member.CurrentDeck.JobId, index + 1, IsEnemy: false)),
                (row, model) => row.Initialize(model, sceneShared));
        }).AddTo(LifetimeDisposables);
    }
}
