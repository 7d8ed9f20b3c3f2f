namespace Solvane.Server;

public sealed class OwnedCharacter
{
    public required int CharacterId { get; set; }

    public long Exp { get; set; }

    public int SkillLevel { get; set; } = 1;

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
