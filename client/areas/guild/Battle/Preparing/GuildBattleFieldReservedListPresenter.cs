using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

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

    private static GuildModel Guild => GuildModel.Instance();

    public override void Initialize(GuildBattleFieldReservedListModel argument, SceneSharedParameters sceneShared)
    {
        var field = argument.BattleField;
        foreach (var (slot, position) in Slots.Zip(PlayerPositionExtentions.OrderdPlayerPositions()))
        {
            slot.Initialize(
                Guild.Follow(static status => status.Users).CombineLatest(field, (users, shown) => new ReservedFieldPlayerPresenterArgs(
                    Array.Find(users, user => user.GetReservedFieldType(false) == shown && user.GetReservedFieldPos(false) == position), field, position)),
                sceneShared);
        }

        UpdateButton.SubscribeClick(sceneShared.CanUserInput, UpdateReservations).AddTo(LifetimeDisposables);
    }

    private static IObservable<Unit> UpdateReservations() => new SolvaneClient().GuildBattle.GetUserReservedFieldsAsync().Do(static reply =>
    {
        var (reserved, members) = (reply.ToDictionary(static entry => entry.Uid), Guild.GuildStatus.Value!.Users);
        foreach (var member in members.Value)
        {
            var entry = reserved.GetValueOrDefault(member.Uid) ?? new();
            (member.ReservedFieldType, member.ReservedFieldPos) = (entry.ReservedFieldType, entry.ReservedFieldPos);
            (member.ReservedFieldType2, member.ReservedFieldPos2) = (entry.ReservedFieldType2, entry.ReservedFieldPos2);
        }

        members.Value = [.. members.Value];
    }).ToUnit();
}
