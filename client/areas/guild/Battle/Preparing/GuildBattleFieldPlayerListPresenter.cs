using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <param name="GuildBattleModel">The battle before which places change.</param>
/// <param name="BattleField">The field that is shown.</param>
public sealed record GuildBattleFieldPlayerListModel(GuildBattleModel GuildBattleModel, IReadOnlyReactiveProperty<GuildBattleFieldType> BattleField);

/// <summary>Where the members stand in the battle that is about to begin.</summary>
public sealed class GuildBattleFieldPlayerListPresenter : SolvanePresenterBase<GuildBattleFieldPlayerListModel>
{
    /// <summary>In the order of the positions.</summary>
    [Stored]
    public GuildBattleFieldPlayerPresenter[] Slots { get; set; } = [];

    public override void Initialize(GuildBattleFieldPlayerListModel argument, SceneSharedParameters sceneShared)
    {
        var (battle, field) = argument;
        foreach (var (slot, position) in Slots.Zip(PlayerPositionExtentions.OrderdPlayerPositions()))
        {
            slot.Model = battle;
            slot.Initialize(
                battle.Matching.OfType<GuildBattleMatchingResponse>().CombineLatest(field, (match, shown) => new GuildBattleFieldPlayerPresenterArgs(
                    Array.Find(match.OwnUsers, user => user.BattleUser.CurrentFieldType == shown && user.BattleUser.CurrentFieldPosition == position), field, position)),
                sceneShared);
        }
    }
}
