/*
 * Shows one place on a field and lets the player reserve it, give it up or, as a manager, assign
 * it. Act picks the way and Reserve sends the request. The reply goes through
 * changeFieldReservation into the guild model first, and only then does a pop-up tell the result.
 * Show draws the place from its current holder, or blank if there is none.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A place that a member can reserve for the next battles.</summary>
public sealed class ReservedFieldPlayerPresenter : FieldSlotPresenterBase<ReservedFieldPlayerPresenterArgs>
{
    /// <summary>
    /// Carries replies from this presenter's own requests. The member list scene gets it too, so a
    /// reply published there ends in the same handler.
    /// </summary>
    private readonly Subject<GuildBattleReservedFieldResponse> changeFieldReservation = new();

    public override void Initialize(IObservable<ReservedFieldPlayerPresenterArgs> places, SceneSharedParameters sceneShared)
    {
        changeFieldReservation.Subscribe(static reply => GuildModel.Instance().Initialize(reply.Guild)).AddTo(LifetimeDisposables);
        base.Initialize(places, sceneShared);
        // Show already draws the first message, so the current value is skipped. Only the player's
        // own place follows this source, since other holders' messages come from their user
        // record.
        ApplicationContext.Current.User.UserInfo.Message.Skip(1).Where(_ => IsOwn).Subscribe(_ => ShowMessage()).AddTo(LifetimeDisposables);
    }

    protected override void Show()
    {
        // A free place has no user, which gives job 0, no role and an empty power text.
        var user = Place.Model?.UserModel;
        ShowUser(user, user?.GuilBattleDeckIndex.CurrentJobId ?? 0, user?.GuilBattleDeckIndex.CurrentRoleType ?? RoleType.None);
        ShowAction(take: Term.GuildBattle.ReserveButton, giveUp: Term.GuildBattle.CancelButton);
        Power.Text = user is null ? "" : $"{user.Power.TotalPower()}";
        ShowMessage();
    }

    /// <summary>
    /// The order of the checks matters. Ownership comes first, so a manager who clicks their own
    /// place gives it up and doesn't open the member list. A manager on any other place gets the
    /// list, whether it is free or taken. Everybody else reserves a free place at once and must
    /// confirm before taking one that is held.
    /// </summary>
    protected override IObservable<Unit> Act()
    {
        if (IsOwn)
        {
            // Field None with position Any is the request to give up the reservation.
            return Reserve(GuildBattleFieldType.None, PlayerPosition.Any);
        }

        if (GuildModel.IsManager)
        {
            return NavigationService.Current.NavigateAsync(new GuildBattleFieldUserListSceneArgs(Place, changeFieldReservation), SceneStackOperation.Push);
        }

        return UserInfo is { } other
            ? GuildDialogs.Confirm(Term.GuildBattle.ConfirmFieldChangeTItle, Term.GuildBattle.ConfirmReserveFieldChangeMssage, other.Name, () => Reserve(Place.FieldType.Value, Place.Position))
            : Reserve(Place.FieldType.Value, Place.Position);
    }

    private void ShowMessage() => Message.Text = GuildTexts.OrDefault(IsOwn ? ApplicationContext.Current.User.UserInfo.Message.Value : UserInfo?.UserMessage, Term.Guild.ApealCommentDeafult);

    private IObservable<Unit> Reserve(GuildBattleFieldType field, PlayerPosition position)
    {
        // The reply fills the place with somebody else.
        var (before, place) = (UserInfo, Place);
        // Do runs before SelectMany, so the guild model already has the new state when the pop-up
        // opens.
        return new SolvaneClient().GuildBattle.ReserveGuildBattleFieldAsync(false, field, position)
            .Do(changeFieldReservation.OnNext)
            .SelectMany(reply => ShowResultMessage(reply.Result, before?.Name.ToPlainText(), place));
    }

    private static IObservable<Unit> ShowResultMessage(ReserveFieldResultType result, string? before, ReservedFieldPlayerPresenterArgs place)
    {
        // Taken from the place and not from the request, because a cancellation asks for None and
        // its message still has to name the field.
        var field = place.FieldType.Value.ToFieldName();
        (Enum Title, string Body)? message = result switch
        {
            ReserveFieldResultType.Release => (Term.GuildBattle.ResultReservationTitle, Term.GuildBattle.ResultCancelreservationMessage.GetTermFormat(field)),
            ReserveFieldResultType.Change when before is not null => (Term.GuildBattle.ConfirmFieldChangeTItle, Term.GuildBattle.ResultChangeMessage.GetTermFormat(before)),
            ReserveFieldResultType.ReleaseAndReverse when before is not null =>
                (Term.GuildBattle.ConfirmFieldChangeTItle, Term.GuildBattle.ResultChangeAndReleaseMessage.GetTermFormat(before, field, (int)place.Position)),
            ReserveFieldResultType.Reserved or ReserveFieldResultType.Change or ReserveFieldResultType.ReleaseAndReverse =>
                (Term.GuildBattle.ResultReservationTitle, Term.GuildBattle.ResultReservationMessage.GetTermFormat(field)),
            _ => null,
        };
        // A change whose former holder is known names that holder; with no former holder the same
        // result falls through to the plain reservation message. A result outside the listed ones
        // gives null, and the call then completes without a pop-up.
        return message is var (title, body) ? NavigationService.Current.TellAsync(title, body) : Observable.ReturnUnit();
    }
}
