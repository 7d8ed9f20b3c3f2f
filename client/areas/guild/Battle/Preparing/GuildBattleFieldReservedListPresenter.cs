using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <param name="BattleField">The field that is shown.</param>
public sealed record GuildBattleFieldReservedListModel(IReadOnlyReactiveProperty<GuildBattleFieldType> BattleField);

/// <summary>Who wants to stand where in the guild's next battles.</summary>
public sealed class GuildBattleFieldReservedListPresenter : SolvanePresenterBase<GuildBattleFieldReservedListModel>
{
    /// <summary>In the order of the positions.</summary>
    [Stored]
    public ReservedFieldPlayerPresenter[] Slots { get; set; } = [];

    /// <summary>Asks what the others have reserved meanwhile.</summary>
    [Stored]
    public Button UpdateButton { get; set; } = null!;

    public override void Initialize(GuildBattleFieldReservedListModel argument, SceneSharedParameters sceneShared)
    {
        var field = argument.BattleField;
        foreach (var (slot, position) in Slots.Zip(PlayerPositionExtentions.OrderdPlayerPositions()))
        {
            slot.Initialize(
                GuildModel.Instance().Follow(static status => status.Users)
                    .CombineLatest(field, (users, shown) => new ReservedFieldPlayerPresenterArgs(users.HolderOf(shown, position), field, position)),
                sceneShared);
        }

        UpdateButton.SubscribeClick(sceneShared.CanUserInput, ReservedPlaces.UpdateAsync).AddTo(LifetimeDisposables);
    }
}
