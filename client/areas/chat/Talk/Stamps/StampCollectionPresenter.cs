/*
 * Lays out one page of a stamp picker as a fixed number of places. InitializeParts copies the
 * template for each place, and ReplaceModel only deals new stamps to those copies, so turning a
 * page creates no elements.
 */
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A page of a picker.</summary>
public sealed record StampCollectionPresenterArgs(PagedStamp[] Stamps, StampArgument Picker);

/// <summary>A page of stamps. Free places keep their room.</summary>
public sealed class StampCollectionPresenter : RecycledRowPresenter<StampCollectionPresenterArgs>
{
    private readonly List<StampElementPresenter> elements = [];

    [Stored]
    public StampElementPresenter Template { get; set; } = null!;

    public override void ReplaceModel(StampCollectionPresenterArgs model)
    {
        base.ReplaceModel(model);
        foreach (var (place, element) in elements.Index())
        {
            // OrderInPage counts from 0, like the index. With stamps at 0 and 2, place 1 gets null
            // and shows as a gap.
            element.ReplaceModel(new(Array.Find(model.Stamps, stamp => stamp.OrderInPage == place)?.Stamp, model.Picker));
        }
    }

    protected override void InitializeParts(StampCollectionPresenterArgs first)
    {
        for (var place = 0; place < UserStamps.StampsPerPage; place++)
        {
            elements.Add(GetComponent<PanelBase>()!.AddCopy(Template.SceneObject, place).GetComponent<StampElementPresenter>()!);
            elements[place].Initialize(new(null, first.Picker), SceneShared);
        }
    }
}
