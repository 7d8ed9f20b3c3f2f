using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

public sealed class RequestJoinUnionSettingSceneArgs() : SceneArgsBase(SceneNames.RequestJoinUnionSetting);

/// <summary>Starts, changes and stops the guild's call for allies.</summary>
public sealed class RequestJoinUnionSettingScene : CallSceneBase
{
    [Stored]
    public GuildFactsPresenter Facts { get; set; } = null!;

    protected override IObservable<bool> IsOn => OwnGuild.Follow(static status => status.IsRequestJoinUnion);

    protected override void InitializeCore()
    {
        Facts.Initialize(Observable.Return(OwnGuild), SceneShared);
        OwnGuild.Follow(static status => status.GuildUnionApealComment).Subscribe(Show).AddTo(LifetimeDisposables);
        OwnGuild.Follow(static status => status.Users.Select(_ => status.IsManager)).Subscribe(isManager =>
        {
            Call.ApealComment.Interactable = isManager;
            Call.ApealEditButton.ShowInPlace(isManager);
            Array.ForEach(
                [Call.RequestButton, Call.UpdateButton, Call.CancelButton],
                button => button.GetComponent<ImprexApplier>()!.SwitchPattern(isManager ? ImprexPattern.Primary : ImprexPattern.Secondary));
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Words that weren't published are gone with the visit.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Show(OwnGuild.GuildStatus.Value?.GuildUnionApealComment.Value);
        }
    }

    protected override IObservable<Unit> Publish(bool isUpdate) => Send(true, isUpdate ? Term.Guild.UpdateRequestInviteSettingDone : Term.Guild.RequestInviteGuildDone);

    protected override IObservable<Unit> Withdraw() => Send(false, Term.Guild.DropRequestInviteGuildDone);

    private void Show(string? comment) => Comment = GuildTexts.OrDefault(comment, Term.Guild.GuildUnionApealCommentDeafult);

    private IObservable<Unit> Send(bool isOn, Term.Guild report) => new SolvaneClient().GuildUnion.SetRequestGuildInviteSettingAsync(isOn, Comment)
        .SelectMany(reply => Navigation.TellAsync(Term.Guild.RequestInviteGuild, report).Do(_ => OwnGuild.Initialize(reply)))
        .ToUnit();
}
