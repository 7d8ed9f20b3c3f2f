/*
 * Shows the picture of the item whose id is in ItemId, and loads another when the id changes.
 */
using Solvane.Quorin.Data.Scenario;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>The picture of a thing that a story shows.</summary>
public sealed class OverlapItemPresenter : SimplePresenterBase<string>
{
    [Stored]
    public Image Image { get; set; } = null!;

    public ReactiveProperty<string> ItemId { get; } = new("");

    public override void Initialize(string itemId)
    {
        ItemId.Value = itemId;
        // Switch drops a load that a newer id has overtaken.
        ItemId.Select(static id => ScenarioItemMasterCache.ById[id].Asset.LoadSpriteAsync()).Switch().SubscribeToImage(Image).AddTo(this);
    }
}
