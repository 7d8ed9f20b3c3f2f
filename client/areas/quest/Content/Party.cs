using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>Four who fight together.</summary>
public interface IParty
{
    /// <summary>Gives them in the order of their places, and again after each change.</summary>
    IObservable<PartyMemberBase[]> Members { get; }
}

/// <summary>The player and the companions that the server has drawn for one visit to a quest. The draw is kept until the role changes.</summary>
/// <param name="quest">What is to be fought.</param>
/// <param name="isMulti">Others will be gathered in a room.</param>
/// <param name="firstDraw">One that is under way already, for the player's present role.</param>
public sealed class Party(IBattleQuestMasterResponse quest, bool isMulti, IObservable<BattleQuestPositionsResponse>? firstDraw) : IParty
{
    private readonly ReactiveProperty<PartyMemberBase[]> members = new([]);
    private IObservable<BattleQuestPositionsResponse>? firstDraw = firstDraw;
    private BattleQuestPositionsResponse? drawn;

    public IObservable<PartyMemberBase[]> Members => members;

    /// <summary>The quest lets others break in.</summary>
    public bool CanJoinable { get; } = quest.BattleQuestFlags.HasFlag(BattleQuestFlags.CanDelayedJoin);

    /// <summary>The player lets others break in. It stays as they chose it when their role changes.</summary>
    public ReactiveProperty<bool> IsJoinable { get; } = new(quest.BattleQuestFlags.HasFlag(BattleQuestFlags.CanDelayedJoin));

    public bool IsMulti => isMulti;

    /// <summary>The player's place doesn't take their role.</summary>
    public ReactiveProperty<bool> IsUnMatchRole { get; } = new();

    public RoleType CurrentPlayerRoleType { get; private set; }

    public PlayerPosition PlayerPosition => drawn?.PlayerPosition ?? PlayerPosition.Any;

    /// <summary>The roles that no place takes which a player could have.</summary>
    public RoleType[] ExclusionRoleTypes { get; private set; } = [];

    /// <summary>Gives one value when the party is complete, and none if the server refuses it.</summary>
    public IObservable<Unit> DrawAsync(RoleType role)
    {
        // Who was refused the first gets another.
        var draw = firstDraw?.Concat(Observable.Defer(() => AskAsync(role))).Take(1) ?? (drawn is not null && role == CurrentPlayerRoleType ? Observable.Return(drawn) : AskAsync(role));
        firstDraw = null;
        return draw.Do(positions =>
        {
            (drawn, CurrentPlayerRoleType) = (positions, role);
            Fill(new(quest), positions);
        }).ToUnit();
    }

    public QuestBattleCpuPlayerRequest[] GetCpuPlayers() => [.. members.Value.Select(static member => member.GetCpuPlayerRequest()).OfType<QuestBattleCpuPlayerRequest>()];

    private IObservable<BattleQuestPositionsResponse> AskAsync(RoleType role) => new SolvaneClient().Quest.GetQuestCpuPlayersAsync(quest.QuestId, quest.Difficulty, role);

    private void Fill(QuestRoleLimitation limits, BattleQuestPositionsResponse positions)
    {
        const UserProfileSceneType Type = UserProfileSceneType.Default;
        var companions = positions.CpuPlayerPositions.Where(companion => companion.Position != PlayerPosition).ToDictionary(static companion => companion.Position);
        ExclusionRoleTypes = [.. QuestRoleLimitation.Roles.Where(role => !limits.CanJoin(role))];
        IsUnMatchRole.Value = PlayerPosition == PlayerPosition.Any || !limits.CanJoin(PlayerPosition, CurrentPlayerRoleType);
        members.Value =
        [
            .. limits.AvailableRoles.Select(PartyMemberBase (place) => companions.TryGetValue(place.Key, out var companion) ? new CpuPlayerPartyMember(companion, place.Value, Type)
                : place.Key == PlayerPosition && !IsUnMatchRole.Value ? new PlayerPartyMember(place.Key, CurrentPlayerRoleType, place.Value, Type)
                : new EmptyPartyMember(place.Key, place.Value, Type)),
        ];
    }
}
