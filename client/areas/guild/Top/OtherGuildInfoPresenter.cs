using Solvane.Quorin.Areas.Guild.Scripts;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>What a visitor learns of a guild in place of its news. They can ask to join.</summary>
public sealed class OtherGuildInfoPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public GuildFactsPresenter Facts { get; set; } = null!;

    [Stored]
    public Button JoinRequest { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        var guild = OtherGuildModel.Instance();
        Facts.Initialize(Observable.Return(guild), sceneShared);
        JoinRequest.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            var status = guild.GuildStatus.Value!;
            return OtherGuildModel.JoinRequest(status.Name.Value, status.GuildId.Value, null, null);
        }).AddTo(LifetimeDisposables);
    }
}
