using Solvane.Share.Responses.Character;

namespace Solvane.Share.Responses.GuildBattle;

[MessagePackObject]
public class GuildBattleCommandSkillRankingResponse
{
    /// <summary>The command skill, in the form shown to players.</summary>
    [Key(0)]
    public ViewableCommandSkillResponse CommandSkill { get; set; } = null!;

    /// <summary>GP earned with the skill.</summary>
    [Key(1)]
    public long Gp { get; set; }

    /// <summary>The player fought as a mercenary.</summary>
    [Key(2)]
    public bool IsMercenary { get; set; }

    /// <summary>User id of the player who used the skill.</summary>
    [Key(3)]
    public uint Uid { get; set; }
}
