namespace Solvane.Share.Logics;

/// <summary>How long the texts can be that players write.</summary>
public static class TextLimits
{
    public const int PlayerName = 6;
    public const int PlayerMessage = 16;

    /// <summary>What the player's own figure says by itself.</summary>
    public const int AvatarLine = 12;

    public const int DeckName = 8;
    public const int GuildName = 8;
    public const int GuildMessage = 36;

    /// <summary>By which guilds look for members and players for guilds.</summary>
    public const int GuildComment = 69;

    public const int RoomName = 12;
    public const int RoomPassword = 4;
    public const int RoomInvitation = 32;
    public const int ChatMessage = 400;
    public const int Note = 800;
    public const int NoteComment = 200;
}
