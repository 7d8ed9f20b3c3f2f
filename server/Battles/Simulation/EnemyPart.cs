using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Logics.Battle;

namespace Solvane.Server.Battles;

/// <summary>A count over an enemy, and the skills that it brings in turn.</summary>
internal sealed class EnemyPart(EnemyPartRow row, Skill[] skills)
{
    private int turn;

    public int Id => row.PartId;

    public int Count { get; private set; } = row.InitialSkillCount;

    /// <summary>The skill that the count stands for. While it rests at 0, that is still the one it has brought.</summary>
    public Skill Skill => skills[turn % skills.Length];

    public bool IsIn(int group) => (row.PartGroupId & group) != 0;

    /// <summary>Counts one preparation, and tells whether the part's skill is due.</summary>
    public bool CountDown()
    {
        var isDue = EnemyPartCounts.IsDue(Count);
        turn += Count == 0 ? 1 : 0;
        Count = EnemyPartCounts.Next(Count, row.SkillCount);
        return isDue;
    }

    /// <summary>For the part that doesn't count.</summary>
    public Skill TakeNext() => skills[turn++ % skills.Length];

    public EnemyPartResponse ToRecord() => new()
    {
        EnemyId = row.EnemyId,
        PartId = Id,
        IsSpecial = row.IsSpecial,
        PartGroupId = row.PartGroupId,
        MemberSkillIds = Array.ConvertAll(skills, static skill => skill.Id),
    };
}
