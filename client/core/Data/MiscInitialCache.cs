using MessagePack;
using Solvane.Share.Logics.Character;

namespace Solvane.Quorin.Data;

/// <summary>What the master database says beside its tables.</summary>
[MessagePackObject]
public sealed class MiscInitialCache
{
    /// <summary>That of the database in use.</summary>
    public static MiscInitialCache? Instance { get; private set; }

    /// <summary>The server's name for this state of the master data.</summary>
    [Key(0)]
    public string Hash { get; set; } = null!;

    [Key(1)]
    public CharacterGrowLogics CharacterGrowLogics { get; set; } = null!;

    public static void Register(MiscInitialCache cache) => Instance = cache;
}
