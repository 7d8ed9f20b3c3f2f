/*
 * Wraps the server's two settings responses for a guild battle and loads the number style for the
 * climax's TP heal. The plain settings are read straight from the responses, but the style exists
 * only after LoadNumberSprites has run, which fetches it through ClimaxNumbers together with the
 * base's sprites.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.UI;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>The settings of a battle that ends in a climax, which gives TP back.</summary>
public interface IClimaxParameters
{
    BattleImageNumber ClimaxTpHealImageNumber { get; }
}

public sealed class GuildBattleParameters(BattleParametersResponse battleParameters, GuildBattleParametersResponse guildBattleParameters)
    : BattleParameters(battleParameters), IClimaxParameters
{
    public int RightSidePositionPatternId => guildBattleParameters.RightSidePositionPatternId;

    public int LeftSidePositionPatternId => guildBattleParameters.LeftSidePositionPatternId;

    /// <summary>In ten-thousandths: a smaller lead doesn't count in the header.</summary>
    public int SituationStateThreshold => guildBattleParameters.SituationStateThreshold;

    /// <summary>
    /// Null until LoadNumberSprites has delivered the style, so nothing may draw a climax heal
    /// before then.
    /// </summary>
    public BattleImageNumber ClimaxTpHealImageNumber { get; private set; } = null!;

    /// <summary>
    /// WhenAll completes only when both loads have, and an error in either fails the whole.
    /// </summary>
    public override IObservable<Unit> LoadNumberSprites() =>
        Observable.WhenAll(base.LoadNumberSprites(), ClimaxNumbers.LoadAsync().Do(style => ClimaxTpHealImageNumber = style).ToUnit());
}

internal static class ClimaxNumbers
{
    private const int AssetId = 4;

    /// <summary>
    /// A missing template and a template without the component end alike, in an
    /// InvalidDataException on the stream, so a subscriber never receives null.
    /// </summary>
    public static IObservable<BattleImageNumber> LoadAsync() => ImageNumber.LoadBattleImageNumberAsync(AssetId)
        .Select(static template => template?.GetComponent<BattleImageNumber>() ?? throw new InvalidDataException($"There is no style of numbers {AssetId}."));
}
