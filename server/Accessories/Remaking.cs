using Solvane.Share.Responses.Accessory;

namespace Solvane.Server;

/// <summary>Answers the calls that roll an accessory's extra skills anew. The roll waits until the player has chosen between it and the old skills.</summary>
internal sealed class Remaking(Session session, AccessoryRecords records, Reels reels, Possessions possessions, Deeds deeds, Random random) : IAnswers<IAccessory>
{
    public const int ItemId = 10001;

    public AccessoryRemakeListResponse UnlockAndGetAccessoryRemakeListAsync() => new()
    {
        AccessoryRemakeResponses =
        [
            .. from piece in session.Player.Accessories
               let kind = records.KindOf(piece)
               where kind.ExtraSlots.Length > 0
               select new AccessoryRemakeResponse { UserAccessoryId = piece.Id, RequireItemId = ItemId, RequireItemNum = kind.Grade.RemakeItems },
        ],
    };

    /// <summary>A roll that still waits for the player's choice is shown again, and costs nothing more.</summary>
    public AccessoryRemakeResultResponse RemakeAsync(long userAccessoryId)
    {
        var player = session.Player;
        if (player.AccessoryBox.Remake is { } waiting)
        {
            Refusal.Unless(waiting.UserAccessoryId == userAccessoryId, "另一件飾品的重製結果還在等你選擇，請先到生產所決定。");
            return Show(waiting);
        }

        var piece = player.GetAccessory(userAccessoryId);
        var kind = records.KindOf(piece);
        Refusal.Unless(kind.ExtraSlots.Length > 0, "這件飾品沒有追加效果，無法重製。");

        possessions.Take(player, CostOf(kind));
        piece.IsUsed = true;
        deeds.Report(player, Deed.Remake);
        return Show(player.AccessoryBox.Remake = new(piece.Id, kind.RollExtras(random)));
    }

    public AccessoryRemakeResultResponse? GetResumeRemakeAsync() => session.Player.AccessoryBox.Remake is { } remake ? Show(remake) : null;

    public AccessoryRemakeFinishedResponse RemakeFinishAsync(long userAccessoryId, bool isChange)
    {
        var player = session.Player;
        var remake = player.AccessoryBox.Remake;
        Refusal.Unless(remake?.UserAccessoryId == userAccessoryId, "這件飾品沒有等待選擇的重製結果。");

        var piece = player.GetAccessory(userAccessoryId);
        piece.Extras = isChange ? remake!.Extras : piece.Extras;
        player.AccessoryBox.Remake = null;
        return new() { IsChanged = isChange, RemadeAccessory = records.Of(player, piece) };
    }

    private static Reward CostOf(AccessoryKind kind) => Reward.Item(ItemId, kind.Grade.RemakeItems);

    private AccessoryRemakeResultResponse Show(PendingRemake remake)
    {
        var piece = session.Player.GetAccessory(remake.UserAccessoryId);
        var kind = records.KindOf(piece);
        return new()
        {
            RecipeId = kind.Recipe.RecipeId,
            RemadeAccessory = records.Of(session.Player, piece, remake.Extras),
            UseMaterials = [new Reward(ObjectCategory.Accessory, piece.AccessoryId, 1).ToRecord(), CostOf(kind).ToRecord()],
            EffectReelList = reels.Of(kind.Recipe, kind.Master.Quality, remake.Extras),
            EffectReelListDummyNQ = reels.Of(kind.Recipe, AccessoryQuality.CQ, remake.Extras),
            EffectReelListDummyHQ = reels.Of(kind.Recipe, AccessoryQuality.HQ, remake.Extras),
        };
    }
}
