namespace Solvane.Quorin;

/// <summary>The tags that every scene object can have.</summary>
public static class Tags
{
    public const string Untagged = "Untagged";
    public const string Respawn = "Respawn";
    public const string Finish = "Finish";
    public const string EditorOnly = "EditorOnly";
    public const string MainCamera = "MainCamera";
    public const string Player = "Player";
    public const string GameController = "GameController";

    public static IReadOnlyList<string> All { get; } = [Untagged, Respawn, Finish, EditorOnly, MainCamera, Player, GameController];
}
