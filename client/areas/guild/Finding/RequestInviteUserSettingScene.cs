/*
 * Lets the player edit the wish for guild invitations that is kept in the shared Saved setting,
 * and sends it to the server or drops it. Fill loads the form and the comment from Saved, and
 * InitializeCore watches both sides for a difference. Publish and Withdraw each end in Report,
 * which puts the server's reply back into Saved, from where IsOn and the watch take their new
 * state.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class RequestInviteUserSettingSceneArgs() : SceneArgsBase(SceneNames.RequestInviteUserSettingScene);

/// <summary>Starts, changes and stops the player's call for invitations.</summary>
public sealed class RequestInviteUserSettingScene : CallSceneBase
{
    [Stored]
    public GuildConditionPresenter Form { get; set; } = null!;

    protected override IObservable<bool> IsOn => Saved.Select(static wish => wish.IsRequested);

    private static ReactiveProperty<RequestGuildInviteSettingsResponse> Saved => ApplicationContext.Current.User.RequestGuildInviteSettings;

    /// <summary>Who isn't on call begins with all roles, whatever they wished for the last time.</summary>
    protected override void Fill(Arrival arrival)
    {
        // Only a fresh arrival loads from Saved; on any other this leaves the form and the comment
        // untouched.
        if (arrival == Arrival.Anew)
        {
            var wish = GuildSearchCondition.Of(Saved.Value);
            (Form.Condition, Comment) = (Saved.Value.IsRequested ? wish : wish.With(WantedRoles.All), GuildTexts.OrDefault(Saved.Value.Comment, Term.Guild.ApealCommentDeafult));
        }
    }

    protected override void InitializeCore()
    {
        Form.Initialize(ConditionPurpose.Wish, SceneShared);
        // Saved is a trigger as well as the form, since a reply replaces it without touching the
        // form and the comparison must then run again.
        WatchChanges(Form.OnChanged.Merge(Saved.ToUnit()), () => Form.Condition != GuildSearchCondition.Of(Saved.Value) || Comment != Saved.Value.Comment);
    }

    protected override IObservable<Unit> Publish(bool isUpdate)
    {
        var wish = Form.Condition;
        // The same call starts and changes the wish; isUpdate only picks the message.
        return Report(
            new SolvaneClient().Guild.SetRequestGuildInviteSettingAsync(
                wish.BattleEntryId1, wish.BattleEntryId2, wish.Atmosphere, wish.Experience, wish.AutoJoin, Comment, wish.IsRecruitFighter, wish.IsRecruitSorcerer, wish.IsRecruitHunter, wish.IsRecruitHealer),
            isUpdate ? Term.Guild.UpdateRequestInviteSettingDone : Term.Guild.RequestInviteGuildDone);
    }

    protected override IObservable<Unit> Withdraw() => Report(new SolvaneClient().Guild.DropRequestGuildInviteSettingAsync(), Term.Guild.DropRequestInviteGuildDone);

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild();

    /// <summary>
    /// Saved changes before the message opens, and a failed call leaves it as it was.
    /// </summary>
    private static IObservable<Unit> Report(IObservable<UserResponse> call, Term.Guild report) =>
        call.Do(static reply => Saved.Value = reply.RequestGuildInviteSettings).ThenTell(Term.Guild.RequestInviteGuild, report);
}
