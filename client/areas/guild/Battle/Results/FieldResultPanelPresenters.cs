/*
 * Lists the result of a battle field by field. The collection rebuilds its panels whenever a
 * result arrives and hands each one the whole result with its field. The panel then picks out the
 * two guilds' GP for that field.
 */
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>What has come of each field that a battle was fought on.</summary>
public sealed class FieldResultPanelCollectionPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildBattleResultResponse?>>
{
    [Stored]
    public FieldResultPanelPresenter Prefab { get; set; } = null!;

    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    /// <summary>
    /// Sorts the fields by their enum value and takes as many as the guild used: a count of 3 gives
    /// the three lowest. An empty result is ignored, so earlier panels stay.
    /// </summary>
    public override void Initialize(IReadOnlyReactiveProperty<GuildBattleResultResponse?> result, SceneSharedParameters sceneShared) => result.OfType<GuildBattleResultResponse>()
        .Subscribe(battle => BasePanel.Refill(
            Prefab, GuildBattleConstants.AllFieldTypes.Order().Take(battle.BattleGuild.UseFieldNum), (panel, field) => panel.Initialize((battle, field), sceneShared)))
        .AddTo(LifetimeDisposables);
}

/// <summary>
/// Compares both guilds on a single field. The names in the score are left blank, since the panel's
/// heading is the field.
/// </summary>
public sealed class FieldResultPanelPresenter : SolvanePresenterBase<(GuildBattleResultResponse Result, GuildBattleFieldType Field)>
{
    [Stored]
    public TextElement FieldName { get; set; } = null!;

    [Stored]
    public GuildBattleScorePresenter Score { get; set; } = null!;

    /// <summary>Around a field that the player's guild has won.</summary>
    [Stored]
    public UIElement WinFrame { get; set; } = null!;

    /// <summary>
    /// Fields count from 1 and the array from 0, so field 1 reads element 0. A field with value 0
    /// would be out of range.
    /// </summary>
    public static long GetOwnGp((GuildBattleResultResponse Result, GuildBattleFieldType Field) place) => place.Result.BattleGuild.FieldGp[(int)place.Field - 1];

    public static long GetEnemyGp((GuildBattleResultResponse Result, GuildBattleFieldType Field) place) => place.Result.TargetBattleGuild.FieldGp[(int)place.Field - 1];

    public override void Initialize((GuildBattleResultResponse Result, GuildBattleFieldType Field) place, SceneSharedParameters sceneShared)
    {
        FieldName.Text = Term.GuildBattle.Field.GetTermFormat(place.Field.ToFieldName());
        Score.Initialize(new("", GetOwnGp(place), "", GetEnemyGp(place)), sceneShared);
        // A win needs strictly more GP: 500 against 499 shows the frame, 500 against 500 doesn't.
        WinFrame.ShowInPlace(GetOwnGp(place) > GetEnemyGp(place));
    }
}
