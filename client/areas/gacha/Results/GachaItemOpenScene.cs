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
    private GachaOpenMultiUnit unit = null!;

    [Stored]
    public GachaOpenMultiUnitCollectionPresenter OpenItemsPresenter { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        unit = new(Args.Result.Results[0], Args.Result.GachaId, moveTime: 0);
        OpenItemsPresenter.Initialize(new ReactiveCollection<GachaOpenMultiUnit>([unit]), SceneShared);
    }

    protected override IEnumerator Present()
    {
        yield return WhitePanel.FadeAway().ToWait();
        yield return unit.Pass(Status.BoxAppear, Status.BoxAppeared);
        yield return unit.Pass(Status.BoxOpen, Status.BoxOpened);
        yield return unit.Pass(Status.BoxAfterOpen, Status.BoxOpened);
        unit.UpdateStatus(Status.Finished);
        ItemName.Text = unit.Object.NameWithNumText;
    }

    protected override void ForceOpenedLayout() => unit.UpdateStatus(Status.ForcedEnd);
}
