/*
 * Fills the panel that counts down to the fight: its colours once, from the current player's role,
 * and its text whenever the remaining seconds of the field's waiting time change. It doesn't show
 * or hide itself; that is left to its owner.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

public sealed record GuildBattleWaitingTimePresenterArgs(IGuildField Field, Player? CurrentPlayer);

/// <summary>Counts the seconds until the fight begins, in the colours of the user's role.</summary>
public sealed class GuildBattleWaitingTimePresenter : SolvanePresenterBase<GuildBattleWaitingTimePresenterArgs>
{
    private const float OutlineAlpha = 0.25f;

    [Stored]
    private ImagePanel _waitingTimePanel = null!;

    [Stored]
    private TextElement _waitingTimeText = null!;

    [Stored]
    private RichOutline _waitingBattleText = null!;

    [Stored]
    private RichOutline _waitingBattleText2 = null!;

    public override void Initialize(GuildBattleWaitingTimePresenterArgs args, SceneSharedParameters sceneShared)
    {
        // Without a current player the panel keeps the colours that it already has.
        if (args.CurrentPlayer is { RoleType: var role })
        {
            var color = SolvaneColor.RoleColor.GetColor(role);
            _waitingTimePanel.Source!.Color = SolvaneColor.CommandSkillBackgroundMultiply.FromRoleType(role);
            // Scales the role colour's own alpha instead of replacing it: 0.8 becomes 0.2.
            _waitingBattleText.EffectColor = _waitingBattleText2.EffectColor = color.WithAlpha(color.A * OutlineAlpha);
        }

        args.Field.WaitingTime.OnRemainSecondsChanged().SubscribeToText(_waitingTimeText, invalidateMeasureOnChange: false).AddTo(LifetimeDisposables);
    }
}
