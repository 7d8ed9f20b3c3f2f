using Solvane.Share.Enums;

namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The pictures by which players tell how they feel and what they are up to.</summary>
public class UserConditionSpriteSelector : ScriptComponent
{
    /// <summary>One for each feeling, in their order.</summary>
    [Stored]
    public Sprite[] BaloonSprites { get; set; } = [];

    /// <inheritdoc cref="BaloonSprites"/>
    [Stored]
    public Sprite[] BaloonLargeSprites { get; set; } = [];

    /// <inheritdoc cref="BaloonSprites"/>
    [Stored]
    public Sprite[] IconSprites { get; set; } = [];

    /// <summary>For players who tell nothing.</summary>
    [Stored]
    public Sprite IconBack_OnlineStatus { get; set; } = null!;

    [Stored]
    public Sprite Icon_Ban { get; set; } = null!;

    public IReadOnlyDictionary<FeelingType, Sprite> Baloons => field ??= ByFeeling(BaloonSprites);

    public IReadOnlyDictionary<FeelingType, Sprite> BaloonLarges => field ??= ByFeeling(BaloonLargeSprites);

    public IReadOnlyDictionary<FeelingType, Sprite> Icons => field ??= ByFeeling(IconSprites);

    private static Dictionary<FeelingType, Sprite> ByFeeling(Sprite[] sprites) =>
        sprites.Index().ToDictionary(static entry => (FeelingType)(entry.Index + 1), static entry => entry.Item);
}
