/*
 * Lets the user steer the four members: a panel with a row of strategy buttons for each, and a
 * button by each member to take that one over. The panel copies a row per operation, and the row
 * hands each of its buttons to a button presenter. Taps only ask the model for a change; marks,
 * icons and visibility follow the model's observables. Subscriptions live as long as the
 * presenter, through LifetimeDisposables.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Battle.Presenters.Colosseum;

/// <summary>The user's four with their strategies, over the command panel.</summary>
public sealed class ColosseumBattleOperationPanelPresenter : SolvanePresenterBase<IColosseumBattleField>
{
    [Stored]
    public UIElement OwnPanel { get; set; } = null!;

    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public ColosseumBattleOperationPresenter Template { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    public override void Initialize(IColosseumBattleField field, SceneSharedParameters sceneShared)
    {
        // Sorted by role, because the order of a dictionary's values is nothing to rely on.
        foreach (var operation in field.OperationTypeByMemberId.Values.OrderBy(static operation => operation.RoleType))
        {
            Template.Copy(ListPanel.Transform).Initialize(operation, sceneShared);
        }

        // The panel is shown and hidden by the model's flag alone. The close button goes through
        // BattleVisual as well, so that the flag and the panel can't disagree.
        field.BattleVisual.ShowCommandPanelOverlay.SubscribeToShow(OwnPanel).AddTo(LifetimeDisposables);
        CloseButton.SubscribeTap(sceneShared.CanUserInput, () => field.BattleVisual.UpdateOperationPanelVisiblity(false)).AddTo(LifetimeDisposables);
    }
}

public sealed class ColosseumBattleOperationPresenter : SolvanePresenterBase<ColosseumBattleOperation>
{
    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter RoleIcon { get; set; } = null!;

    [Stored]
    public TextElement RoleName { get; set; } = null!;

    [Stored]
    public UIElement CurrentPlayerPanel { get; set; } = null!;

    [Stored]
    public UIElement CpuPlayerPanel { get; set; } = null!;

    [Stored]
    public ColosseumBattleOperationButtonPresenter[] Buttons { get; set; } = [];

    public override void Initialize(ColosseumBattleOperation operation, SceneSharedParameters sceneShared)
    {
        AvatarIconPresenter.Initialize(operation.AvatarIcon, sceneShared);
        (RoleIcon.RoleType, RoleName.Text) = (operation.RoleType, operation.RoleType.ToTermText());
        // Just one of the two panels is shown at a time, and they trade places when the user
        // changes over to or from this member.
        operation.IsPlayer.Subscribe(isPlayer =>
        {
            CurrentPlayerPanel.Show(isPlayer);
            CpuPlayerPanel.Show(!isPlayer);
        }).AddTo(LifetimeDisposables);
        // Paired by position, so the order of Buttons in the scene decides which strategy each one
        // gets. Zip ends with the shorter list: with four views and three strategies, the fourth
        // view is never initialized.
        foreach (var (view, button) in Buttons.Zip(operation.OperationButtons))
        {
            view.Initialize(button, sceneShared);
        }
    }
}

public sealed class ColosseumBattleOperationButtonPresenter : SolvanePresenterBase<ColosseumBattleOperationButton>
{
    [Stored]
    public TextElement OperationName { get; set; } = null!;

    [Stored]
    public Button ChangeButton { get; set; } = null!;

    [Stored]
    public UIElement CheckMark { get; set; } = null!;

    public override void Initialize(ColosseumBattleOperationButton button, SceneSharedParameters sceneShared)
    {
        OperationName.Text = button.AutoOperationStrategyType.ToTermText();
        button.IsCheck.SubscribeToShow(CheckMark).AddTo(LifetimeDisposables);
        // The check mark isn't set here. It moves when the model changes IsCheck in answer.
        ChangeButton.SubscribeClick(sceneShared.CanUserInput, button.ChangeOperationType).AddTo(LifetimeDisposables);
    }
}

/// <summary>Stands by each of the user's four in a duel, and lets the user change over to that one.</summary>
public sealed class PlayerSwitchButtonPresenter : SolvanePresenterBase<Player>
{
    private const float ReservedScale = 1.3f;
    private const float ScaleSeconds = 0.1f;

    private static readonly Color idle = new Color32(170, 160, 190, 255);

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public Image ButtonImage { get; set; } = null!;

    [Stored]
    public Text ButtonText { get; set; } = null!;

    [Stored]
    public Sprite BlinkSprite { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIcons { get; set; } = null!;

    public override void Initialize(Player member, SceneSharedParameters sceneShared)
    {
        // Anyone but a friendly member in a duel is passed over: nothing is subscribed, and the
        // button isn't switched on.
        if (member is not { IsFriendlyMember: true, BattleField: ColosseumPlayerBattleField field })
        {
            return;
        }

        Button.SceneObject.SetActive(true);
        Button.SubscribeClick(sceneShared.CanUserInput, () => field.ReserveSwitchOperationPlayer(member.Id)).AddTo(LifetimeDisposables);
        var isReserved = field.CurrentSwitchReserveMemberId.Select(id => id == member.Id);
        // Nothing is drawn until all three sources have given a value; after that, a change in any
        // of them draws the button anew. Wait holds the seconds only for the reserved member and
        // is null for the others.
        field.OnPlayerSwitchWaitRemainSecondsChanged()
            .CombineLatest(isReserved, field.CurrentPlayer.Player, (seconds, isNext, operated) => (Wait: isNext ? seconds : null, IsOperated: operated == member))
            .Subscribe(now =>
            {
                // With 3 seconds left, the reserved member shows the blink sprite in white with
                // "3". The operated one shows its role icon in white. The rest show their role
                // icons in the idle colour, and their null Wait gives an empty text.
                ButtonImage.Sprite = now is { Wait: not null, IsOperated: false } ? BlinkSprite : RoleIcons.GetSprite(member.RoleType);
                (ButtonImage.Color, ButtonText.text) = (now is { Wait: null, IsOperated: false } ? idle : Color.White, $"{now.Wait}");
            })
            .AddTo(LifetimeDisposables);
        // Follows the reservation alone, not the seconds: up to 1.3 while this member is next,
        // back to 1 when it no longer is.
        isReserved.Subscribe(isNext => ScaleXYTween.Add(ButtonImage.SceneObject, ScaleSeconds, new(isNext ? ReservedScale : 1))).AddTo(LifetimeDisposables);
    }
}
