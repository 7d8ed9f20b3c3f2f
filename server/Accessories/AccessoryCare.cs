using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Server;

/// <summary>Answers the calls that lock accessories and take them apart.</summary>
internal sealed class AccessoryCare(
    Session session, AccessoryRecords records, StackRecords stacks, Possessions possessions, Deeds deeds, Random random, TimeProvider time) : IAnswers<IAccessory>
{
    private const double ChanceOfYield = 0.3;

    public AccessoryLockResultResponse LockAsync(long id, bool isOn)
    {
        var piece = session.Player.GetAccessory(id);
        piece.Locked = isOn ? piece.Locked ?? time.GetUtcNow() : null;
        return new() { LockedDatetime = records.Of(session.Player, piece).LockedDateTime };
    }

    public AccessoryDissolutionResultResponse DissolutionAsync(long[] ids)
    {
        var player = session.Player;
        var pieces = AccessoryKeeper.Spare(player, ids);
        Refusal.Unless(pieces.Length is > 0 and <= GameRules.MostDissolved);

        var kinds = Array.ConvertAll(pieces, records.KindOf);
        AccessoryKeeper.Remove(player, pieces);
        var sure = possessions.Give(player, kinds.SelectMany(AccessoryRecords.SureYield));
        var lucky = possessions.Give(player, kinds.SelectMany(AccessoryRecords.PossibleYield).Where(_ => random.Chance(ChanceOfYield)));
        deeds.Report(player, Deed.Dissolve, pieces.Length);
        return new()
        {
            DissolutionFixObjectResponses = [.. sure.AllObjects],
            DissolutionRandomObjectResponses = [.. lucky.AllObjects],
            AfterMaterialResponses = stacks.AccessoryMaterials(player),
            ReleasedRecipeIds = [.. sure.ReleasedRecipeIds, .. lucky.ReleasedRecipeIds],
        };
    }
}
