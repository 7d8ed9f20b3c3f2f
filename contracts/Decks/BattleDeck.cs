using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Logics.Deck;

[MessagePackObject]
public class BattleDeck : IBattleDeck
{
    [Key(0)]
    public RoleType RoleType { get; set; }

    [Key(1)]
    public int? JobId { get; set; }

    [Key(2)]
    public StatusResponse Status { get; set; } = null!;

    [Key(3)]
    public int RawLuck { get; set; }

    [Key(4)]
    public CommandSkillInfo[] CommandSkills { get; set; } = null!;

    [Key(5)]
    public SupportSkillInfo[] SupportSkills { get; set; } = null!;

    [Key(6)]
    public int ModeSkillId { get; set; }

    [Key(7)]
    public int MinimumLuck { get; set; }

    [Key(8)]
    public int BoostLuck { get; set; }
}
