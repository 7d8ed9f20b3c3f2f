using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;

public enum GachaSceneType
{
    GachaTop = 1,
    GachaDetail = 2,
}

/// <summary>How often the player has drawn each gacha of a selection. All its buttons share it.</summary>
public sealed class GachaGroupUserInfo(Dictionary<int, int> drawCountByGachaId)
{
    private readonly ReactiveProperty<Dictionary<int, int>> counts = new(drawCountByGachaId);

    public IReadOnlyReactiveProperty<Dictionary<int, int>> DrawCountByGachaId => counts;

    public void UpdateGachaDrawCount(Dictionary<int, int> drawCounts) => counts.Value = drawCounts;
}

/// <summary>A selection as a screen offers it.</summary>
public sealed record GachaOffer(
    GachaSceneType SceneType, GachaDrawSelectResponse Selection, GachaDrawSelectKeyResponse Notices, GachaGroupUserInfo UserInfo, GachaPlace GachaPlace)
{
    public bool CostsFriendPoints => Selection.GachaResponses.Any(static gacha => gacha.PaymentType == ShopPaymentType.GachaPoint);
}
