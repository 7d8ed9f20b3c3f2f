using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>Four who fight together, in the order of their places.</summary>
public interface IParty
{
    ReactiveCollection<PartyMemberBase> Members { get; }
}

/// <summary>The player and the companions that the server has drawn for a quest. The draw is kept until quest or role changes.</summary>
public sealed class Party : IParty
{
    private ((int, QuestDifficulty, RoleType) Key, BattleQuestPositionsResponse Positions)? drawn;

    public ReactiveCollection<PartyMemberBase> Members { get; } = [];

    /// <summary>The quest lets others break in.</summary>
    public ReactiveProperty<bool> CanJoinable { get; } = new();

    /// <summary>The player lets others break in.</summary>
    public ReactiveProperty<bool> IsJoinable { get; } = new();

    public ReactiveProperty<bool> IsMulti { get; } = new();

    /// <summary>The player's place doesn't take their role.</summary>
    public ReactiveProperty<bool> IsUnMatchRole { get; } = new();

    public RoleType CurrentPlayerRoleType { get; private set; }

    public PlayerPosition PlayerPosition => drawn?.Positions.PlayerPosition ?? PlayerPosition.Any;

    /// <summary>The roles that no place takes.</summary>
    public RoleType[] ExclusionRoleTypes { get; private set; } = [];

    /// <param name="quest">What is to be fought.</param>
    /// <param name="currentPlayerRoleType">The player's role.</param>
    /// <param name="forceRedraw">A new party is wanted, which others may break into again if the quest allows it.</param>
    /// <param name="isMulti">Others will be gathered in a room.</param>
    /// <param name="cpuPlayerPreloadedResult">A draw for this role that is under way already.</param>
    public IObservable<Unit> ResetAsync(
        IBattleQuestMasterResponse quest, RoleType currentPlayerRoleType, bool forceRedraw, bool isMulti, IObservable<BattleQuestPositionsResponse>? cpuPlayerPreloadedResult = null)
    {
        (CurrentPlayerRoleType, IsMulti.Value) = (currentPlayerRoleType, isMulti);
        CanJoinable.Value = quest.BattleQuestFlags.HasFlag(BattleQuestFlags.CanDelayedJoin);
        IsJoinable.Value = CanJoinable.Value && (forceRedraw || drawn is null || IsJoinable.Value);

        var key = (quest.QuestId, quest.Difficulty, currentPlayerRoleType);
        var draw = !forceRedraw && drawn is { } kept && kept.Key == key
            ? Observable.Return(kept.Positions)
            : cpuPlayerPreloadedResult ?? new SolvaneClient().Quest.GetQuestCpuPlayersAsync(quest.QuestId, quest.Difficulty, currentPlayerRoleType);
        return draw.Do(positions =>
        {
            drawn = (key, positions);
            UpdateMembers(new(quest.RoleLimitation), positions);
        }).ToUnit();
    }

    public QuestBattleCpuPlayerRequest[] GetCpuPlayers() => [.. Members.Select(static member => member.GetCpuPlayerRequest()).OfType<QuestBattleCpuPlayerRequest>()];

    private void UpdateMembers(QuestRoleLimitation limits, BattleQuestPositionsResponse positions)
    {
        const UserProfileSceneType Type = UserProfileSceneType.Default;
        ExclusionRoleTypes = [.. QuestRoleLimitation.Roles.Where(role => !limits.CanJoin(role))];
        IsUnMatchRole.Value = PlayerPosition == PlayerPosition.Any || !limits.CanJoin(PlayerPosition, CurrentPlayerRoleType);
        Members.Clear();
        foreach (var (position, slot) in limits.AvailableRoles)
        {
            var companion = position == PlayerPosition ? null : Array.Find(positions.CpuPlayerPositions, other => other.Position == position);
            Members.Add(companion is not null ? new CpuPlayerPartyMember(companion, slot, Type)
                : position == PlayerPosition && !IsUnMatchRole.Value ? new PlayerPartyMember(position, CurrentPlayerRoleType, slot, Type)
                : new EmptyPartyMember(position, slot, Type));
        }
    }
}
