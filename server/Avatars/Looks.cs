using Solvane.Share.Responses.Avatar;

namespace Solvane.Server;

/// <summary>A player's avatar in both sexes, and which of them is shown.</summary>
internal sealed class Looks
{
    public CharacterSex Sex { get; set; }

    public Dictionary<CharacterSex, AvatarInfoResponse> BySex { get; set; } = [];

    /// <summary>What the avatar says by itself in battle.</summary>
    public Dictionary<AutoSerifType, string> Lines { get; set; } = [];

    public AvatarInfoResponse Shown => BySex[Sex];
}

internal static class PlayerLooks
{
    extension(Player player)
    {
        public Looks Looks => player.Section<Looks>();
    }
}
