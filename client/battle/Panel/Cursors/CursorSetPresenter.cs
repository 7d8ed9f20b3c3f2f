/*
 * Gives three cursors and the notice of a refused tap the same field and the same enabling stream.
 * The cursors differ only in the player's target stream that they follow, and each works by itself
 * after Initialize.
 */
using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

public sealed record CursorSetPresenterArgs(IBattleFieldPresenter FieldPresenter, IObservable<bool> EnableTargetCursor, CurrentPlayer Player);

/// <summary>The marks on whom the user aims at: an enemy, chosen or forced, and a friend.</summary>
public sealed class CursorSetPresenter : SolvanePresenterBase<CursorSetPresenterArgs?>
{
    [Stored]
    public TargetCursorPresenter AttackCursor { get; private set; } = null!;

    [Stored]
    public TargetCursorPresenter FixedAttackCursor { get; private set; } = null!;

    [Stored]
    public TargetCursorPresenter SupportCursor { get; private set; } = null!;

    [Stored]
    public UnselectableNoticePresenter UnselectableNotice { get; private set; } = null!;

    /// <param name="argument">None if the battle couldn't be set up.</param>
    public override void Initialize(CursorSetPresenterArgs? argument, SceneSharedParameters sceneShared)
    {
        // The pattern fails on null and otherwise takes the record apart, so the three names below
        // are set.
        if (argument is not var (field, isEnabled, player))
        {
            return;
        }

        AttackCursor.Initialize(new(field, isEnabled, player.NonFixedEnemyTarget()), sceneShared);
        FixedAttackCursor.Initialize(new(field, isEnabled, player.FixedEnemyTarget()), sceneShared);
        SupportCursor.Initialize(new(field, isEnabled, player.FriendTarget()), sceneShared);
        // Gets the whole argument because it reads the player's taps itself and clears them
        // afterwards.
        UnselectableNotice.Initialize(argument, sceneShared);
    }
}
