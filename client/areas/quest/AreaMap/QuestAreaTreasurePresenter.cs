using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Presenters;

public sealed class QuestAreaTreasuresPresenter : RowListPresenter<QuestAreaTreasure, QuestAreaTreasurePresenter>;

public sealed class QuestAreaTreasurePresenter : SolvanePresenterBase<QuestAreaTreasure>
{
    [Stored]
    public SolvaneObjectIconPresenter SolvaneObject { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    [Stored]
    public TextElement ItemNum { get; set; } = null!;

    public override void Initialize(QuestAreaTreasure argument, SceneSharedParameters sceneShared)
    {
        SolvaneObject.Initialize(new ReactiveProperty<ISolvaneObject?>(argument.Item), sceneShared);
        (ItemName.Text, ItemNum.Text) = (argument.ItemName, argument.ItemNum);
    }
}
