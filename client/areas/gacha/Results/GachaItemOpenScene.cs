using System.Collections;
using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

using Status = GachaOpenMultiUnit.GachaOpenMultiUnitStatus;

public sealed class GachaItemOpenSceneArgs(GachaResultResponse result, GachaAdditionalResults gachaAdditionalResult)
    : GachaResultSceneArgsBase(SceneNames.GachaItemOpen, result, gachaAdditionalResult);

/// <summary>The one thing that a draw has brought, in its chest.</summary>
public sealed class GachaItemOpenScene : GachaResultSceneBase
{
    private readonly ReactiveCollection<GachaOpenMultiUnit> units = [];

    [Stored]
    public GachaOpenMultiUnitCollectionPresenter OpenItemsPresenter { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    private GachaOpenMultiUnit Chest => units[0];

    protected override void InitializeCore()
    {
        base.InitializeCore();
        OpenItemsPresenter.Initialize(units, SceneShared);
    }

    protected override void ShowResults() => units.ReplaceAll([new(Args.Result.Results[0], Args.Result.GachaId, moveTime: 0)]);

    protected override IEnumerator Present()
    {
        yield return WhitePanel.FadeAway().ToWait();
        yield return Chest.Pass(Status.BoxAppear, Status.BoxAppeared);
        yield return Chest.Pass(Status.BoxOpen, Status.BoxOpened);
        yield return Chest.Pass(Status.BoxAfterOpen, Status.BoxOpened);
        Chest.UpdateStatus(Status.Finished);
        ItemName.Text = Chest.Object.NameWithNumText;
    }

    protected override void ForceOpenedLayout() => Chest.UpdateStatus(Status.ForcedEnd);
}
