namespace Solvane.Server;

public sealed class OwnedCharacter
{
    public required int CharacterId { get; set; }

    public long Exp { get; set; }

    public int SkillLevel { get; set; } = 1;

    /// <summary>Ten-thousandths on the way to the next skill level.</summary>
    public int SkillFraction { get; set; }

    public int RawSkillLevel => (SkillLevel * GameTables.RawSkillLevel) + SkillFraction;

    /// <summary>The points that failed tries add to the next one.</summary>
    public int SkillBonus { get; set; }

    public required DateTimeOffset Since { get; init; }
}

internal sealed class CharacterBox
{
    public List<OwnedCharacter> Characters { get; set; } = [];
}

internal static class PlayerCharacters
{
    extension(Player player)
    {
        public List<OwnedCharacter> Characters => player.Section<CharacterBox>().Characters;
    }
}
