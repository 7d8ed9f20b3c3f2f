using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Scripts;

public enum ResistInfoCategory
{
    PlayerResist = 1,
    EnemyResist = 2,
}

/// <summary>What a member resists, and whether the player is holding it to read that.</summary>
public sealed class ResistInfo(
    BattleMember battleMember,
    ResistInfoCategory resistInfoCategory,
    IElementValue? elementValue,
    IStatusEffectResist? statusEffectResist,
    IObservable<bool> simpleDeckInfoVisible)
{
    private const float BesideDeck = -120;
    private const float Alone = 70;

    public ReactiveProperty<bool> Visible { get; } = new(false);

    /// <summary>Where the panel is drawn, above the gauges of all members. The member's view sets it.</summary>
    public Canvas OverlayFieldUICanvas { get; set; } = null!;

    public BattleMember BattleMember => battleMember;

    public ResistInfoCategory ResistInfoCategory => resistInfoCategory;

    public IElementValue? ElementValue => elementValue;

    public IStatusEffectResist? StatusEffectResist => statusEffectResist;

    /// <summary>How high the panel stands; it makes room for the deck.</summary>
    public IReadOnlyReactiveProperty<float> ReviseOffestY { get; } =
        simpleDeckInfoVisible.Select(static isShown => isShown ? BesideDeck : Alone).ToReadOnlyReactiveProperty(BesideDeck);
}
