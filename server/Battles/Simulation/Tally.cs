using Solvane.Share.Responses.Battle;

namespace Solvane.Server.Battles;

/// <summary>What a member has done and been through in a battle. Missions, scores and results read it.</summary>
internal sealed class Tally
{
    public long Damage { get; set; }

    public long Healing { get; set; }

    public int BiggestHit { get; set; }

    public int Kills { get; set; }

    public int KillsInMode { get; set; }

    public int Deaths { get; set; }

    public int JobSkills { get; set; }

    public int SkillsInMode { get; set; }

    /// <summary>Skills that took the whole screen.</summary>
    public int SpecialSkills { get; set; }

    /// <summary>The player has wanted it so. What the figure does while they are cut off isn't held against them.</summary>
    public bool HasUsedAuto { get; set; }

    /// <summary>The skills that felled an opponent.</summary>
    public HashSet<int> FinishingSkills { get; set; } = [];

    /// <summary>Categories of the status effects that the member gave to opponents.</summary>
    public HashSet<int> Inflicted { get; set; } = [];

    /// <summary>Categories of the status effects that the member has carried.</summary>
    public HashSet<int> Suffered { get; set; } = [];

    public List<GoisuResultResponse> Goisu { get; set; } = [];

    /// <summary>By character: how much its skill has grown, in ten-thousandths of a level.</summary>
    public Dictionary<int, int> SkillGrowth { get; set; } = [];
}
