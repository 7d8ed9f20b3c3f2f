using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

/// <summary>One thing in a chest.</summary>
public sealed class QuestAreaTreasure(SolvaneObjectResponse item)
{
    public ISolvaneObject Item { get; } = SolvaneObjectBase.Create(item);

    public string ItemName => Item.Name;

    public string ItemNum => $"x{Item.Num}";
}
