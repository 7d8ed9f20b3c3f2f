using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;
using static Solvane.Quorin.Areas.GuildBattle.Scripts.GuildBattleEventModel;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;

public sealed class GuildBattleRankingEventTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleRankingEventTop);

/// <summary>The ranking event of the guild battles: how to enter it, and how the guild is doing.</summary>
public sealed class GuildBattleRankingEventTopScene : CampSceneBase
{
    [Stored]
    public GuildBattleRankingEventTopPresenter TopPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasBackButton => true;

    /// <param name="fromBanner">The player stays near the banner while there is no event for them. Other ways lead to the guild then.</param>
    public static IObservable<Unit> NavigateToGuildBattleRankingEventScene(bool fromBanner)
    {
        var guild = GuildModel.Instance();
        return guild.Initialize(withUnion: false).SelectMany(_ => (guild.IsIndependents.Value, guild.GuildBattleEventModel.Value) switch
        {
            (false, not null) => NavigationService.Current.NavigateAsync(new GuildBattleRankingEventTopSceneArgs()),
            _ when !fromBanner => GuildModelBase.NavigateOwnGuild(withUnload: true),
            _ => Observable.ReturnUnit(),
        });
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => GuildModel.Instance().Initialize(withUnion: false);

    protected override void InitializeCore() => TopPresenter.Initialize(Unit.Default, SceneShared);

    /// <summary>Each phase of the event has a hint of its own.</summary>
    protected override string[] GetSceneHintCore()
    {
        var phase = GuildModel.Instance() is { GuildStatus.Value: not null, GuildBattleEventModel.Value.EventStatus: var status } ? status : GuildBattleEventStatus.None;
        return [phase == GuildBattleEventStatus.None ? " " : base.GetSceneHintCore().ElementAtOrDefault((int)phase - 1) ?? " "];
    }
}
