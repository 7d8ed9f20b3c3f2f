using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A member's place in the battle. While the battle adjusts their power, both numbers take turns.</summary>
public sealed class GuildBattleFieldPlayerPresenter : FieldSlotPresenterBase<GuildBattleFieldPlayerPresenterArgs>
{
    private const double SecondsPerPower = 1.3;

    private readonly SerialDisposable powers = new();
    private Color powerColor;

    /// <summary>Says that the power is the adjusted one.</summary>
    [Stored]
    public UIElement SyncCaption { get; set; } = null!;

    /// <summary>Takes what the server says to a move.</summary>
    public GuildBattleModel Model { get; set; } = null!;

    public override void Initialize(IObservable<GuildBattleFieldPlayerPresenterArgs> places, SceneSharedParameters sceneShared)
    {
        powers.AddTo(LifetimeDisposables);
        powerColor = Power.Source!.Color;
        base.Initialize(places, sceneShared);
    }

    protected override void Show()
    {
        var member = Place.Model;
        ShowUser(member?.User, member?.CurrentDeck.JobId ?? 0, member?.CurrentRole ?? RoleType.None);
        ShowAction(take: Term.GuildBattle.ReserveButton, giveUp: null);
        Message.Text = GuildModel.Instance().LastStatus.Name.Value;
        powers.Disposable = member is null ? null : ShowPowers(member.CurrentPower.TotalPower(), member.SyncPower.TotalPower());
    }

    protected override IObservable<Unit> Act()
    {
        if (GuildModel.IsManager)
        {
            return NavigationService.Current
                .NavigateWithWaitResultAsync<GuildBattleMoveFieldResponse?>(new GuildBattleMoveFieldUserListSceneArgs(Place, Model), keepCurrentScene: false)
                .Do(Apply)
                .ToUnit();
        }

        return UserInfo is { } other
            ? GuildDialogs.Confirm(Term.GuildBattle.ConfirmFieldChangeTItle, Term.GuildBattle.ConfirmFieldChangeMssage, other.Name, Move)
            : Move();
    }

    private IObservable<Unit> Move() => new SolvaneClient().GuildBattle.MoveGuildBattleFieldAsync(Place.FieldType.Value, Place.Position).Do(Apply).ToUnit();

    private void Apply(GuildBattleMoveFieldResponse? reply)
    {
        if (reply is not null)
        {
            Model.UpdateMatching(reply.Matching);
        }
    }

    private IDisposable? ShowPowers(int own, int adjusted)
    {
        ShowPower(isAdjusted: false);
        if (own == adjusted)
        {
            return null;
        }

        return Observable.Interval(SecondsPerPower).Subscribe(round => ShowPower(isAdjusted: round % 2 == 0));

        void ShowPower(bool isAdjusted)
        {
            SyncCaption.ShowInPlace(isAdjusted);
            Power.Text = $"{(isAdjusted ? adjusted : own)}";
            Power.Source!.Color = isAdjusted ? SolvaneColor.UIFontColor.SyncPower : powerColor;
        }
    }
}
