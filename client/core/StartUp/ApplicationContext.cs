using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Logics.Character;

namespace Solvane.Quorin.Core;

/// <summary>What all screens share for as long as the game runs.</summary>
public sealed class ApplicationContext
{
    public static ApplicationContext Current { get; } = new();

    /// <summary>The player. Empty until the first data has come, then kept up to date.</summary>
    public UserModel User { get; } = new();

    public uint Uid { get; set; }

    public CharacterGrowLogics CharacterGrowLogics { get; set; } = null!;
}
