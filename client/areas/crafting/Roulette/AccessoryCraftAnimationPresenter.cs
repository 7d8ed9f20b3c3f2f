/*
 * Dresses and drives the workbench animation that runs beside the reels. Begin lays out the
 * materials, tool, icon and quality picture and then triggers the gathering; Reveal follows when
 * the reels have ended and adds a burst of light. The caller puts the animator back to Idle before
 * each run.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Presenters.Roulette;

/// <summary>The workbench: materials whirl into a light, a tool works on it, and an accessory comes out.</summary>
public sealed class AccessoryCraftAnimationPresenter : ScriptComponent
{
    /// <summary>
    /// Indexed by the number of materials: two take places 1 and 3 and leave the middle free, three
    /// take 1, 2 and 3. Counts above five use the last row.
    /// </summary>
    private static readonly int[][] slotOrders = [[], [2], [1, 3], [1, 2, 3], [0, 1, 3, 4], [0, 1, 2, 3, 4]];

    [Stored]
    public Animator Animator { get; set; } = null!;

    [Stored]
    public AccessoryItemPicture[] Slots { get; set; } = [];

    [Stored]
    public ImageElement Tool { get; set; } = null!;

    [Stored]
    public DynamicImage AccessoryIcon { get; set; } = null!;

    [Stored]
    public ImageElement Quality { get; set; } = null!;

    /// <summary>From the plainest to the grandest.</summary>
    [Stored]
    public EffectController[] Bursts { get; set; } = [];

    [Stored]
    public AccessorySpriteSelector SpriteSelector { get; set; } = null!;

    /// <summary>The places of so many materials, evenly about the middle one.</summary>
    public static int[] GetReplaceTarget(int length) => slotOrders[Math.Min(length, slotOrders.Length - 1)];

    public void Begin(AccessoryMaster made, ISolvaneObject[] materials, CraftCategory tool)
    {
        // With three materials the places are 1, 2 and 3, so slots 0 and 4 are hidden below.
        var places = GetReplaceTarget(materials.Length);
        foreach (var (index, slot) in Slots.Index())
        {
            slot.ShowInPlace(places.Contains(index));
        }

        // Zip ends with the shorter side, so materials beyond the fifth are not shown.
        foreach (var (place, material) in places.Zip(materials))
        {
            Slots[place].ShowItem(material, hasCount: false);
        }

        Tool.Sprite = SpriteSelector.GetCrafterSprite(tool);
        AccessoryIcon.Bind(made.IconLarge);
        Quality.Sprite = SpriteSelector.GetQualitySprite(made.Quality, made.IsFashionable);
        Animator.SetTrigger("Gather");
    }

    /// <param name="splendour">0 to 2.</param>
    public void Reveal(int splendour)
    {
        Animator.SetTrigger("Reveal");
        // Indexes the array directly, so it needs a burst for each value the caller can pass.
        Bursts[splendour].Play();
    }
}
