/*
 * Hands one CurrentPlayer to the gauges, skill buttons and skill detail, and keeps them in step
 * with it. Initialize leaves before it wires anything if there is no player; otherwise it sets up
 * gauges and detail in methods of their own and passes the player on to the buttons. State comes
 * from the player and its BattleField through subscriptions that last as long as the panel. The
 * way to the chat runs back through the player, not to the chat directly.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Battle.Presenters;

public sealed record CommandPanelPresenterArgs(CurrentPlayer CurrentPlayer);

/// <summary>The panel with which the user fights: gauges, skills, the mode, auto and the way to the chat.</summary>
public sealed class CommandPanelPresenter : SolvanePresenterBase<CommandPanelPresenterArgs?>
{
    [Stored]
    private AvatarIconPresenter _portrait = null!;

    [Stored]
    private Image _roleIcon = null!;

    [Stored]
    private RoleIconMiniSpriteSelector _roleIcons = null!;

    [Stored]
    private PointGaugePresenter _hpGauge = null!;

    [Stored]
    private CommandSkillDetailPresenter _commandSkillDetail = null!;

    [Stored]
    private UIElement _detailPanel = null!;

    [Stored]
    private CommandSkillButtonListPresenter _commandSkillButtonList = null!;

    [Stored]
    private CommandSkillButtonListPresenter _jobSkillButtonList = null!;

    [Stored]
    private ModeSkillButtonPresenter _modeSkillButton = null!;

    [Stored]
    private AutoButtonPresenter? AutoButton { get; set; }

    [Stored]
    private Button? ChatOpenButton { get; set; }

    [Stored]
    private CenterLayoutCommandSkillButtonCollectionPresenter _centerLayoutCommandSkillButtonCollectionPresenter = null!;

    [Stored]
    private UIElement _reconnectingPanel = null!;

    [Stored]
    private TextElement _syncWaitingText = null!;

    [Stored]
    public PointGaugePresenter MpGauge { get; private set; } = null!;

    [Stored]
    public TpGaugePresenter TpGauge { get; private set; } = null!;

    /// <param name="argument">None if the battle couldn't be set up; the panel stays idle then.</param>
    public override void Initialize(CommandPanelPresenterArgs? argument, SceneSharedParameters sceneShared)
    {
        if (argument?.CurrentPlayer is not { } player)
        {
            return;
        }

        var field = player.BattleField;
        InitializeGauges(player, sceneShared);
        InitializeDetail(player, sceneShared);
        _commandSkillButtonList.Initialize(new(player, 1, 10), sceneShared);
        _jobSkillButtonList.Initialize(new(player, 11, 12), sceneShared);
        _modeSkillButton.Initialize(player, sceneShared);
        // This button and the one for the chat may be missing from a layout, hence the null
        // checks; the other fields are required.
        AutoButton?.Initialize(player, sceneShared);
        _centerLayoutCommandSkillButtonCollectionPresenter.Initialize(player.CenterLayoutButtons, sceneShared);
        ChatOpenButton?.SubscribeTap(sceneShared.CanUserInput, player.ReqeustOpenChat).AddTo(LifetimeDisposables);
        field.CanOperateTalk.Subscribe(isAllowed => ChatOpenButton?.Interactable = isAllowed).AddTo(LifetimeDisposables);
        // One panel serves two causes, a lost connection and a long sync, and goes only when both
        // are over.
        FlagStreams.Any(field.ConnectionState.Select(static state => state == BattleFieldConnectionState.ReConnecting), field.IsLongSyncing)
            .SubscribeToShow(_reconnectingPanel).AddTo(LifetimeDisposables);
        // Tells the two causes apart. If the field is reconnecting during a long sync, the text
        // for the sync wins; once the sync ends, the panel stays and changes to the reconnecting
        // title.
        field.IsLongSyncing.Select(static isSyncing => isSyncing ? "連線中" : Term.Battle.ReconnectingPanelTitle.GetTerm())
            .SubscribeToText(_syncWaitingText).AddTo(LifetimeDisposables);
    }

    private void InitializeDetail(CurrentPlayer player, SceneSharedParameters sceneShared)
    {
        // Follows the player's role for as long as the panel lives, so an open detail changes
        // along with it.
        player.RoleType.Subscribe(role => _commandSkillDetail.CurrentRoleType.Value = role).AddTo(LifetimeDisposables);
        _commandSkillDetail.IsLevelBonusButtonEnable = false;
        _commandSkillDetail.Initialize(player.ViewingDetailCommandSkill, sceneShared);
        player.IsCommandSkillDetailVisible.SubscribeToShow(_detailPanel).AddTo(LifetimeDisposables);
    }

    private void InitializeGauges(CurrentPlayer player, SceneSharedParameters sceneShared)
    {
        // A member without a job gives null in place of an icon parameter.
        _portrait.Initialize(
            player.Player.Select(static member => member.JobId is { } job ? new AvatarIconParameter(job, member.AvatarInfo) : null).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables),
            sceneShared);
        player.Player.Select(member => _roleIcons.GetSprite(member.RoleType)).SubscribeToImage(_roleIcon).AddTo(LifetimeDisposables);
        // Player may come to hold another member. Switch then drops the old member's points, which
        // would otherwise go on moving the gauge, and CombineLatest redraws it when either the
        // current or the maximum changes.
        _hpGauge.Initialize(player.Player.Select(static member => member.CurrentHp.CombineLatest(member.MaxHp)).Switch(), sceneShared);
        MpGauge.Initialize(player.GetCurrentMp().CombineLatest(player.GetMaxMp()), sceneShared);
        // The mode skill's cost goes along with the points and follows a change of skill; without
        // a mode skill it counts as 0.
        TpGauge.Initialize(new(player.GetCurrentTp(), player.ModeSkill.Select(static skill => skill?.Cost ?? 0), player.BattleField.Parameters.CommandPanelTpNumber), sceneShared);
    }
}
