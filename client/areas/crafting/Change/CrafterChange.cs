using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's crafter and those on offer. Each knows how many books for a change the player has.</summary>
public sealed class CrafterChange(CrafterChangeTopResponse response) : DisposableLogicBase
{
    public Crafter ActiveCrafter { get; } = new(response.ActiveCrafterResponse, response.ItemHasNum);

    public Crafter[] TargetCrafter { get; } = [.. response.TargetCrafterResponses.Select(crafter => new Crafter(crafter, response.ItemHasNum))];

    public static IObservable<CrafterChange> CreateAsync() => new SolvaneClient().Accessory.GetCrafterChangeTopAsync().Select(static reply => new CrafterChange(reply));
}
