/*
 * Turns the server's settings for a battle into what the field reads, and loads the styles in
 * which its numbers are drawn. The plain settings are read straight from the response, but the
 * styles exist only once the stream of LoadNumberSprites has run to its end. Until then the
 * dictionary is empty and the two panel styles are null, so the loading comes before anything
 * draws a number. A mode with more assets overrides the loading and the reservation and includes
 * the base's share.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.UI;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The server's settings for a battle, and the styles of its numbers.</summary>
public class BattleParameters(BattleParametersResponse response)
{
    private const int SkillPanelCountAssetId = 1;
    private const int CommandPanelTpAssetId = 5;

    public int StoneLockTryBreakIntervalMilliSeconds => response.StoneLockTryBreakIntervalMilliSeconds;

    public CommandSkillEffectType CommandSkillEffectType => response.CommandSkillEffectType;

    public Dictionary<int, BattleImageNumber> BattleImageNumbersByNumberAssetId { get; private set; } = [];

    public BattleImageNumber SkillPanelCountNumber { get; private set; } = null!;

    public BattleImageNumber CommandPanelTpNumber { get; private set; } = null!;

    public virtual IObservable<Unit> LoadNumberSprites()
    {
        var ids = response.AvailableNumberAssetIds ?? [];
        // Zip pairs by position, the first id with the first style, so an id that the server sends
        // twice makes ToDictionary throw and the load fail.
        return Observable.WhenAll(
            Observable.WhenAll(ids.Select(LoadStyleAsync)).Do(styles => BattleImageNumbersByNumberAssetId = ids.Zip(styles).ToDictionary()).ToUnit(),
            LoadStyleAsync(SkillPanelCountAssetId).Do(style => SkillPanelCountNumber = style).ToUnit(),
            LoadStyleAsync(CommandPanelTpAssetId).Do(style => CommandPanelTpNumber = style).ToUnit());
    }

    /// <summary>Keeps the mode's own assets loaded until the result is disposed.</summary>
    public virtual IDisposable ReserveAssets() => Disposable.Empty;

    /// <summary>
    /// A missing template and a template without the component both end the stream with an error,
    /// so no null gets in among the styles.
    /// </summary>
    private static IObservable<BattleImageNumber> LoadStyleAsync(int id) => ImageNumber.LoadBattleImageNumberAsync(id)
        .Select(template => template?.GetComponent<BattleImageNumber>() ?? throw new InvalidDataException($"There is no style of numbers {id}."));
}

/// <summary>A number to be shown on the field.</summary>
public sealed record ImageNumberParameters(int Value, NumberPresentationType PresentationType, int NumberAssetId, Vector2 WorldPosition);
