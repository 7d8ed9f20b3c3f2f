/*
 * Sets up what surrounds a player on the field, handing each part the piece of the player's state
 * that it shows. The bubble and the information panels are first moved to shared canvases, with
 * LifetimeDisposables passed along, and then bound. The base set-up runs after them, and the
 * switch button and speed icon follow it. Parts declared nullable may be absent, and their steps
 * are then skipped.
 */
using Solvane.Quorin.Areas.Battle.Presenters.Message;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>What stands with a player: besides the gauges a bubble, the panels for a hold, and the button that raises the fallen.</summary>
public sealed class PlayerBattleMemberFieldUIPresenter : BattleMemberFieldUIPresenter<Player>
{
    /// <summary>
    /// Offset from a rival's status panel to its resistance panel.
    /// </summary>
    private static readonly Vector2 besideRival = new(280, 90);

    [Stored]
    private PlayerStatusPresenter _statusPresenter = null!;

    [Stored]
    private BattleAvatarMessagePresenter _battleAvatarMessagePresenter = null!;

    [Stored]
    private GrowSkillPresenter _growSkillPresenter = null!;

    [Stored]
    private NamePanelPresenter _namePanelPresenter = null!;

    [Stored]
    private PlayerResurrectPresenter _playerResurrectPresenter = null!;

    [Stored]
    private PlayerResistInfoFieldUIPresenter _playerResistInfoFieldUIPresenter = null!;

    /// <summary>
    /// May be null, in which case Initialize neither moves nor binds it.
    /// </summary>
    [Stored]
    private PlayerSimpleDeckInfoFieldUIPresenter? PlayerSimpleDeckInfoFieldUIPresenter { get; set; }

    [Stored]
    private Image _fastSpeedIcon = null!;

    /// <summary>For battles in which the user can change over to this player.</summary>
    [Stored]
    private SolvanePresenterBase<Player>? PlayerSwitchButtonPresenter { get; set; }

    public override BattleMemberStatusPresenter<Player> Status => _statusPresenter;

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        var overlay = FieldPresenter.GetOverlayFieldUICanvas();
        _battleAvatarMessagePresenter.MoveTo(FieldPresenter.GetAvatarBattleMessageUICanvas(), LifetimeDisposables);
        // The message position comes from the member's view in field coordinates and is converted
        // to the canvas before use.
        _battleAvatarMessagePresenter.Transform.LocalPosition = new(FieldPresenter.ConvertWorldPositionForFieldUICanvas(MemberView.MessagePosition), 0);
        _battleAvatarMessagePresenter.Initialize(player.Messenger, sceneShared);
        _growSkillPresenter.Initialize(player.GrewSkillInWave, sceneShared);
        _namePanelPresenter.Initialize(player, sceneShared);
        _playerResurrectPresenter.Initialize(player, sceneShared);
        _playerResistInfoFieldUIPresenter.MoveTo(overlay, LifetimeDisposables);
        _playerResistInfoFieldUIPresenter.Initialize(player, sceneShared);
        // Only a player who is not friendly has the panel placed here; for a friend it stays where
        // the move left it.
        if (!player.IsFriendlyMember)
        {
            // Uses the place that the status has at this moment and does not follow it later. From
            // (-400, -100) the panel goes to (-120, -10).
            _playerResistInfoFieldUIPresenter.StandAt(RectTransform.AnchoredPosition + besideRival);
        }

        PlayerSimpleDeckInfoFieldUIPresenter?.MoveTo(overlay, LifetimeDisposables);
        // When the part is absent the argument is not evaluated either, so SimpleDeckInfo has to
        // exist only where there is a panel for it.
        PlayerSimpleDeckInfoFieldUIPresenter?.Initialize(player.SimpleDeckInfo!, sceneShared);
        base.Initialize(player, sceneShared);
        PlayerSwitchButtonPresenter?.Initialize(player, sceneShared);
        // Any speed other than x1 lights the icon, so a newly added speed would do so too.
        player.BattleField.BattleSpeedType.Select(static speed => speed != BattleSpeedType.x1).SubscribeToShow(_fastSpeedIcon).AddTo(LifetimeDisposables);
    }
}
