using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Which roles may take each of a quest's four places. Companions of the story keep theirs.</summary>
public sealed class QuestRoleLimitation(IBattleQuestMasterResponse quest)
{
    private readonly PlayerPosition[] keptPlaces = [.. QuestCpuPlayerMasterCache.ByCpuPlayerSetId[quest.CpuPlayerSetId].Select(static companion => companion.FixedPosition)];

    public static IReadOnlyList<RoleType> Roles { get; } = [RoleType.Fighter, RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer];

    public static IReadOnlyList<PlayerPosition> Positions { get; } = [PlayerPosition.One, PlayerPosition.Two, PlayerPosition.Three, PlayerPosition.Four];

    public string Desc { get; } = quest.RoleLimitation.Desc;

    public IReadOnlyDictionary<PlayerPosition, QuestRoleLimitationSlot> AvailableRoles { get; } =
        Positions.Zip(SlotsOf(quest.RoleLimitation)).ToDictionary(static at => at.First, static at => new QuestRoleLimitationSlot(at.Second));

    public bool HasLimitedRole => AvailableRoles.Values.Any(static slot => slot.HasLimitedRoles);

    public bool CanJoin(PlayerPosition position, RoleType roleType) => !keptPlaces.Contains(position) && AvailableRoles[position].CanJoin(roleType);

    public bool CanJoin(RoleType roleType) => Positions.Any(position => CanJoin(position, roleType));

    private static QuestRoleLimitationSlotResponse[] SlotsOf(QuestRoleLimitationMasterResponse roles) => [roles.Slot1, roles.Slot2, roles.Slot3, roles.Slot4];
}

/// <summary>The roles that one place takes.</summary>
public sealed class QuestRoleLimitationSlot(QuestRoleLimitationSlotResponse response)
{
    public CharacterRoleTypes AvailableRole { get; } =
        (response.Fighter ? CharacterRoleTypes.Fighter : 0) | (response.Sorcerer ? CharacterRoleTypes.Sorcerer : 0)
        | (response.Hunter ? CharacterRoleTypes.Supporter : 0) | (response.Healer ? CharacterRoleTypes.Healer : 0);

    public bool HasLimitedRoles => AvailableRole != CharacterRoleTypes.All;

    public bool CanJoin(RoleType roleType) => AvailableRole.HasFlag(roleType.ToCharacterRoleTypes());
}
