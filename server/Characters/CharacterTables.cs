using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class CharacterTables : ITables
{
    public KnownCharacterRow[] KnownCharacter { get; set; } = [];
}

/// <summary>What a character of a rank brings to players who have it already.</summary>
internal sealed class KnownCharacterRow
{
    public CharacterRank Rank { get; set; }

    public int Exp { get; set; }

    public int SkillLevels { get; set; }

    /// <summary>Comes in place of the experience at the highest level.</summary>
    public SolvaneObjectResponse ForLevel { get; set; } = null!;

    /// <summary>Comes in place of the skill levels when there are none left.</summary>
    public SolvaneObjectResponse ForSkill { get; set; } = null!;
}
