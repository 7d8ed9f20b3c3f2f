/*
 * Supplies the stored HP and MP gauges to the base, which binds and tints them, and then adds the
 * role icon and the computer sign. As no gauge is created here, the base can be initialized first.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The gauges of a player, with the role, and a sign while the computer plays for a friend.</summary>
public sealed class PlayerStatusPresenter : BattleMemberStatusPresenter<Player>
{
    [Stored]
    private HorizontalGauge _hpGauge = null!;

    [Stored]
    private HorizontalGauge _mpGauge = null!;

    [Stored]
    private Image _cpuIcon = null!;

    [Stored]
    private Image _roleIcon = null!;

    [Stored]
    private RoleIconMiniSpriteSelector _roleIcons = null!;

    protected override HorizontalGauge HpGauge => _hpGauge;

    /// <summary>
    /// Never declared null here, so the base also tints the MP gauge.
    /// </summary>
    protected override HorizontalGauge MpGauge => _mpGauge;

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        base.Initialize(player, sceneShared);
        // Follows the connection: the sign appears when a friend drops out and goes when they
        // return. A rival never shows it.
        player.IsConnected.Select(isConnected => player.IsFriendlyMember && !isConnected).SubscribeToShow(_cpuIcon).AddTo(LifetimeDisposables);
        _roleIcon.Sprite = _roleIcons.GetSprite(player.RoleType);
    }
}
